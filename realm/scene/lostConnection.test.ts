import { beforeEach, expect, it } from 'vitest'
import { equipId } from '../../content/tables/equipment'
import { app, gameData } from '../../src/core/app'
import { TriggerInfo } from '../../src/data/triggers/TriggerInfo'
import { EVENTTYPE } from '../../src/data/types/EventType'
import type { SceneModule } from '../../src/scene/SceneModule'
import { give, growTo } from '../testing/gifts'
import { keepConnected } from '../testing/keepConnected'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { use } from './skillStates'

const HERB = 800001

let host: TestRealm
let player: WholeClient
let arrive: () => Promise<void>
beforeEach(async () => {
  host = await TestRealm.open()
  player = await WholeClient.inGame(host)
  arrive = await keepConnected(player, host)
})

it('a skill is still cooling down after a lost connection', async () => {
  const { newestRole: role, realm } = host
  growTo(role, 60)
  await player.answered()
  const cooling = () => [...gameData.skillInfo.skillMap.values()].filter((skill) => skill.getRemainCd() > 20_000)
  const slow = [...realm.templates.skillTemplateList.records.values()].filter(({ cd }) => cd > 40_000)
  for (const template of slow) use(role, template)
  player.act(() => app.messageManager.close())
  await arrive()
  await player.until(() => cooling().length)
})

it('better equipment is offered again after a lost connection', async () => {
  const { newestRole: role } = host
  growTo(role, 60)
  for (const category of [1, 2]) give(role, equipId({ category, stage: 1, quality: 3, career: 1 }))
  await player.untilSees('更好装备')
  player.act(() => app.messageManager.close())
  await arrive()
  for (const _ of [1, 2]) {
    await player.untilSees('更好装备')
    player.tapText('装 备')
  }
  await player.until(() => !app.mainPopTester?.quickUseBest())
})

const scene = () => app.sceneModule as SceneModule
const own = () => scene().sceneInfo.roleList.selfRole
const movie = (name: 'BoatMove' | 'SceenLock' | 'SceenBlack', params: number[] = []) =>
  app.eventBus.announce(EVENTTYPE[`guideMovie${name}`], new TriggerInfo({ params }))

it.each<[string, () => void, () => unknown]>([
  ['fights by itself', () => scene().attackController.startAutoFight(), () => own()?.actionState.actionAttacking],
  ['gathers', () => scene().walkController.walkToCollectTemplate(HERB), () => own()?.actionState.isCollecting],
  ['comes by boat', () => movie('BoatMove'), () => (own()?.scenePos.x ?? 0) < 0],
  ['waits behind a locked screen', () => movie('SceenLock', [1, -1]), () => true],
  ['sees a black screen', () => movie('SceenBlack', [1, 99_000]), () => true],
])('a player who %s and loses the connection returns and can walk freely', async (_, begin, isUnderWay) => {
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
    client.tapMap({ x: x + 150, y: y + 30 })
    expect(own()?.isMoving).toBe(true)
  })
})
