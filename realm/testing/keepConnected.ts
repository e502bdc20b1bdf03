import { app, gameData } from '../../src/core/app'
import { EVENTTYPE } from '../../src/data/types/EventType'
import { GameConnection } from '../../src/start/GameConnection'
import type { GameFiles } from '../../src/start/GameFiles'
import type { TestRealm } from './TestRealm'
import type { WholeClient } from './WholeClient'

/**
 * Connects the player, and reconnects whenever the connection is lost, as the game does: the first role of the account
 * enters. Returns a function that waits for the next arrival on a map.
 */
export async function keepConnected(player: WholeClient, host: TestRealm) {
  let arrivals = 0
  const arrive = () => {
    const before = arrivals
    return player.playUntil(() => arrivals > before)
  }
  player.act(() => {
    const { loginInfo } = gameData
    Object.assign(loginInfo, { ip: '127.0.0.1', port: host.port })
    const connection = new GameConnection({ areLoaded: true } as GameFiles)
    const resume = () => {
      app.eventBus.announce(EVENTTYPE.global_roleListShow)
      app.commonMessageSender.sendSelectRole(loginInfo.roleList[0]?.roleId ?? 0)
    }
    loginInfo.addEventListener(EVENTTYPE.login_roleListUpdate, resume, host)
    loginInfo.addEventListener(EVENTTYPE.login_enterGame, connection.arrive, connection)
    app.eventBus.addEventListener(EVENTTYPE.common_mapArrived, () => arrivals++, host)
    connection.connectSocket()
  })
  await arrive()
  return arrive
}
