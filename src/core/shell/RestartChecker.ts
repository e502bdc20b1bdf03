import { platform } from '../../platform/Platform'
import { app, gameData } from '../app'
import { MS } from '../utils/times'

/** Milliseconds in the background after which the client may be out of date. */
const LONG_AWAY = MS.hour

/** Brings the client to the newest version of its resources. */
export class RestartChecker {
  private leftAt = 0

  /** Watches for a long stay in the background. */
  start() {
    // The client may have been opened in the background.
    this.leftAt = platform.clock.now()
    platform.shell.watchBackground((isHidden) => {
      const now = platform.clock.now()
      if (isHidden) this.leftAt = now
      else if (now - this.leftAt > LONG_AWAY) this.startRestartCheck()
    })
  }

  /** Restarts for a newer version, and logs out when there is none. */
  async startRestartCheck() {
    if (await isOutdated()) this.restart()
    else app.sdk.logout()
  }

  restart() {
    try {
      app.teardown()
    } finally {
      platform.shell.restart()
    }
  }
}

/** The version file holds nothing but a number; a host without one has no newer version. */
async function isOutdated() {
  const { verUrl, resVersion } = gameData.gameConfig
  try {
    const { status, text } = await platform.request(verUrl)
    return status === 200 && /^\d+\s*$/.test(text) && Number(text) > resVersion
  } catch {
    return false
  }
}
