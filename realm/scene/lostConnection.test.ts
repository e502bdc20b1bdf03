import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { TriggerInfo } from '../../src/data/triggers/TriggerInfo'
import { EVENTTYPE } from '../../src/data/types/EventType'
import type { SceneModule } from '../../src/scene/SceneModule'
import { GameConnection } from '../../src/start/GameConnection'
import type { GameFiles } from '../../src/start/GameFiles'
import { seededChance } from '../HostileLink'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const HERB = 800001

let host: TestRealm
let player: WholeClient
let arrivals = 0
beforeEach(async () => {
  host = await TestRealm.open({ random: seededChance(1) })
  player = await WholeClient.inGame(host)
  player.act(() => {
    app.eventBus.addEventListener(EVENTTYPE.common_mapArrived, () => arrivals++, host)
    keepConnected()
  })
  await arrive()
})

/** As the start does, which always enters with the first role. */
function keepConnected() {
  const { loginInfo } = gameData
  Object.assign(loginInfo, { ip: '127.0.0.1', port: host.port })
  const connection = new GameConnection({ areLoaded: true } as GameFiles)
  const goOn = () => app.commonMessageSender.sendSelectRole(loginInfo.roleList[0]?.roleId ?? 0)
  loginInfo.addEventListener(EVENTTYPE.login_roleListUpdate, goOn, host)
  loginInfo.addEventListener(EVENTTYPE.login_enterGame, connection.arrive, connection)
  connection.connectSocket()
}
function arrive() {
  const before = arrivals
  return player.playUntil(() => arrivals > before)
}

const scene = () => app.sceneModule as SceneModule
const own = () => scene().sceneInfo.roleList.selfRole
const movie = (name: 'BoatMove' | 'SceenLock' | 'SceenBlack', params: number[] = []) =>
  app.eventBus.announce(EVENTTYPE[`guideMovie${name}`], new TriggerInfo({ params }))

it.each<[string, () => void, () => unknown]>([
  ['fights by itself', () => scene().attackController.startAutoFight(), () => own()?.actionState.actionAttacking],
  ['gathers', () => scene().walkController.walkToCollectTemplate(HERB), () => own()?.actionState.isCollecting],
  ['comes by boat', () => movie('BoatMove'), () => (own()?.scenePos.x ?? 0) < 0],
  ['waits behind a lock', () => movie('SceenLock', [1, -1]), () => true],
  ['sees nothing', () => movie('SceenBlack', [1, 99_000]), () => true],
])('who %s and loses the connection comes back, and can go anywhere', async (_, begin, isUnderWay) => {
  player.act(begin)
  await player.playUntil(isUnderWay)
  player.act(() => app.messageManager.close())
  await arrive()
  player.act((client) => {
    client.tick(60)
    expect([own()?.isMoving, own()?.actionState.isIdleState(), app.layerManager.panelLayer.visible]).toEqual([
      false,
      true,
      true,
    ])
    const { x, y } = own()?.scenePos ?? { x: 0, y: 0 }
    client.tapMap({ x: x - 150, y: y + 30 })
    expect(own()?.isMoving).toBe(true)
  })
})
