import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { EVENTTYPE, type EventId } from '../../src/data/types/EventType'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'

const { main, worn } = BAGTYPE

let player: WholeClient
/** Names of dispatched events, in order. */
const announced: string[] = []

beforeEach(async () => {
  // With this value, no piece gets random lines.
  player = await WholeClient.inGame(await TestRealm.open({ random: () => 0.9 }))
  player.act(() => {
    const { bagInfo, taskInfo, skillInfo, selfPlayerInfo } = gameData
    for (const model of [app.eventBus, bagInfo, taskInfo, skillInfo, selfPlayerInfo, selfPlayerInfo.moneyInfo]) {
      for (const [name, type] of Object.entries(EVENTTYPE))
        model?.addEventListener(type as EventId, () => announced.push(name), announced)
    }
  })
  // The client accepts the first task by itself.
  await announcedUntil(() => gameData.skillInfo.skillMap.size && gameData.taskInfo.getTask(TASKTYPE.firstTaskId))
})

/** Events at unpredictable times: tasks lead the player onwards, and red dots are counted when there is time. */
const byTheWay = /^trigger_walk|^show_npcPanel$|^playerInfo_autoFightUpdate$|^pop_update$|^checkTouxianIsUp$/

/** Returns the events up to the last answer and shortly after it. */
async function announcedUntil(isTrue: () => unknown) {
  await player.until(isTrue)
  player.tick(20)
  return announced.splice(0).filter((name) => !byTheWay.test(name))
}
const weaponIn = (bagType: typeof main | typeof worn) =>
  gameData.bagInfo.bagLists[bagType].find(({ template }) => template?.category === CATEGORYTYPE.WUQI)
const ownPower = () => gameData.selfPlayerInfo.fightValue
const copper = () => gameData.selfPlayerInfo.moneyInfo.tb ?? 0

it('a new player finishes a task, learns, equips and sells, and each change is announced once', async () => {
  const first = player.act(() => TASKTYPE.firstTaskId)
  player.act(() => app.selfDataMessageSender.sendSubmitTask(first))
  // The reward is the first weapon.
  expect(await announcedUntil(() => weaponIn(main))).toEqual([
    'playerInfo_expUpdate',
    'playerInfo_fightValueUpdate',
    'playerInfo_levelUpdate',
    'playerInfo_skillAdd',
    'playerInfo_skillListUpdate',
    'worldLevel_Info_update',
    'playerInfo_moneyUpdate',
    'show_betterEquipPanel',
    'common_itemInfoAdd',
    'common_taskListChange',
    'common_taskFinished',
    // Introduces the skill of the new level.
    'guide_funOpen_panel',
    'sceneInfo_afkSwitch',
    'common_bagUpdate',
    'common_bagItemsChange',
  ])

  const [sword, power] = player.act(() => [weaponIn(main), ownPower()])
  player.act(() => app.itemUseTester.tryEquipItem(sword))
  expect(await announcedUntil(() => ownPower() > power)).toEqual([
    'common_itemInfoRemove',
    'playerInfo_fightValueUpdate',
    'common_bagUpdate',
    // The offer to equip it closes.
    'global_panelDisposed',
    'common_bagItemsChange',
  ])
  expect(player.act(() => [weaponIn(worn), weaponIn(main)])).toEqual([sword, undefined])

  const money = player.act(copper)
  const goods = player.act(() => gameData.bagInfo.bagLists[main].filter(({ template }) => template?.sellPrice))
  player.act(() => app.selfDataMessageSender.sendSellItemS(goods.slice(0, 1), { needZhengLi: true }))
  expect(await announcedUntil(() => copper() > money)).toEqual([
    'common_itemInfoRemove',
    'common_bagUpdate',
    'playerInfo_moneyUpdate',
    'common_bagItemsChange',
  ])

  // The next task asks for something that the player already wears.
  const [next = 0] = player.act(() => gameData.templates.taskTemplateList.getTask(first)?.nextTaskIds ?? [])
  player.act(() => app.taskAutoTester.acceptTask(next))
  const canSubmit = () => gameData.taskInfo.getTask(next)?.state === COMMONSTATICTYPE.taskCanSubmit
  expect(await announcedUntil(canSubmit)).toEqual(['common_taskStateUpdate', 'common_taskCanSubmit'])
})
