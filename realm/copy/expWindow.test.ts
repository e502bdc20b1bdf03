import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { CopyExpSceneInfo } from '../../src/data/copy/CopyExpSceneInfo'
import { inspirationPayments } from '../../src/data/copy/copyRules'
import { COPYTYPE } from '../../src/data/types/CopyType'
import type { EventId } from '../../src/data/types/EventType'
import { MODULETYPE } from '../../src/data/types/ModuleType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { dataOf } from '../../test/events'
import { relive } from '../scene/deaths'
import { BUFF } from '../scene/fighterBuffs'
import { sceneRoleOf } from '../scene/SceneRole'
import { give, growTo } from '../testing/gifts'
import { slay, winDungeon } from '../testing/slay'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const { COPY_EXP } = COPYTYPE
const POTION = 200_103
const LEVEL = 60
const COPPER = 100_000
const INGOTS = 1000

let host: TestRealm
let player: WholeClient
beforeEach(async () => {
  host = await TestRealm.open()
  player = await WholeClient.inGame(host)
  const role = host.newestRole
  growTo(role, LEVEL)
  Object.assign(role.money, { tb: COPPER, bindYb: INGOTS, yb: 0 })
  give(role, POTION)
  await player.until(() => gameData.selfPlayerInfo.level === LEVEL)
})

const isInside = () => gameData.copyInfo.copyId === COPY_EXP
const visit = () => gameData.copyInfo.getCopyInfo(CopyExpSceneInfo)

it('a player goes through the experience dungeon from its window to the reward, and enters again', async () => {
  const notes = () => [player.textOf('txtCost'), player.textOf('txtNum')]
  player.open(MODULETYPE.copy, PANELTABTYPE.copyExp, PANELTABTYPE.copySingleGroup)
  expect(notes()).toEqual(['3/1', '2/2'])
  const arrivals = player.act(() => dataOf(app.eventBus, gameData.eventTypes.enterMapComplate))
  player.tapText('进 入')
  await player.playUntil(() => isInside() && arrivals.length)

  const openPopup = (event: EventId<undefined>) => {
    player.act(() => app.eventBus.announce(event))
    player.tick(5)
  }
  openPopup(gameData.eventTypes.common_copy_exp_guwu)
  for (const bought of [1, 2, 3, 4, 5, 6]) {
    player.tapText('鼓 舞')
    await player.until(() => (visit()?.guWuCoinNum ?? 0) + (visit()?.guWuYBNum ?? 0) === bought)
  }
  const { tb, bindYb } = gameData.selfPlayerInfo.moneyInfo
  const { costTemplateList } = host.realm.templates
  const [copper = 0, ingots = 0] = inspirationPayments.map(({ cost }) => costTemplateList.getValue(cost))
  expect([visit()?.guWuCoinNum, tb, bindYb]).toEqual([5, COPPER - 5 * copper, INGOTS - ingots])
  player.tapText('取 消')
  openPopup(gameData.eventTypes.common_copy_exp_drug)
  player.tapText('使 用', '确 认')
  await player.until(() => gameData.buffInfo.hasBuffByID(POTION))

  // The inspiration survives a death, and the panel counts the wolves of all waves.
  const sceneRole = sceneRoleOf(host.newestRole)
  sceneRole.lose(sceneRole.maxHp, sceneRole)
  relive(sceneRole, sceneRole)
  host.passSeconds(11)
  slay(host.newestRole)
  await player.until(() => player.textOf('txtMonster') === '6')
  expect(player.act(() => gameData.buffInfo.hasBuffByID(BUFF.inspiration))).toBe(true)
  // Each of the six inspirations adds a tenth.
  expect(sceneRole.damageFactor).toBe(1.6)

  winDungeon(host, host.newestRole)
  // The result leads back to the window.
  await player.playUntil(() => player.sees('清 除').length)
  expect(notes()).toEqual(['2/1', '1/2'])
  player.tapText('清 除', '确 认')
  await player.until(() => !player.sees('清 除').length)
  player.tapText('进 入')
  await player.playUntil(isInside)
})
