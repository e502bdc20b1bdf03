import { platform } from '../../platform/Platform'
import { app, gameData } from '../app'
import { MS } from '../utils/times'

/** Milliseconds in the background after which to look for a newer version. */
const LONG_AWAY = MS.hour

/** Restarts the client when there is a newer version of its resources. */
export class RestartChecker {
  private leftAt = 0
  /** Whether the current check leads to a logout if there is no newer version. */
  private logsOut = false

  /** Checks for a newer version after each long stay in the background. */
  start() {
    // The client may have been opened in the background.
    this.leftAt = platform.clock.now()
    platform.shell.watchBackground((isHidden) => {
      const now = platform.clock.now()
      if (isHidden) this.leftAt = now
      else if (now - this.leftAt > LONG_AWAY) this.startRestartCheck()
    })
  }

  /** Restarts if there is a newer version. Otherwise logs out, unless the client has connected again meanwhile. */
  async startRestartCheck() {
    this.logsOut = true
    if (await isOutdated()) return this.restart()
    const { logsOut } = this
    this.logsOut = false
    if (logsOut) app.sdk.logout()
  }

  /** Restarts if the host has a newer client. Call this for each new connection. */
  async restartIfOutdated() {
    this.logsOut = false
    if (await platform.shell.isOutdated()) this.restart()
  }

  restart() {
    try {
      app.teardown()
    } finally {
      platform.shell.restart()
    }
  }
}

async function isOutdated() {
  const answers = await Promise.all([platform.shell.isOutdated(), hasNewerResources()])
  return answers.includes(true)
}

/** The version file contains only a number. Without a valid one, the client counts as up to date. */
async function hasNewerResources() {
  const { verUrl, resVersion } = gameData.gameConfig
  try {
    const { status, text } = await platform.request(verUrl)
    return status === 200 && /^\d+\s*$/.test(text) && Number(text) > resVersion
  } catch {
    return false
  }
}
