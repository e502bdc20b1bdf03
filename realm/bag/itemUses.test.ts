import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import type { EventOf } from '../../src/core/GameEvent'
import { MS, SECONDS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { PATTERN_BAG_SIZE } from '../../src/data/forge/FurnaceInfo'
import { ItemInfo } from '../../src/data/items/ItemInfo'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { BagItemsAnswer, ItemUseRequest } from '../../src/net/bag/bagMessages'
import { SystemMessageAnswer } from '../../src/net/chat/chatMessages'
import { OfflineTimeAnswer } from '../../src/net/daily/dailyMessages'
import { BuffsAnswer } from '../../src/net/player/playerMessages'
import { TitlesAnswer } from '../../src/net/title/titleMessages'
import { VipInfoAnswer } from '../../src/net/vip/vipMessages'
import { givePatterns } from '../forge/patternBag'
import type { Player } from '../Player'
import { sceneRoleOf } from '../scene/SceneRole'
import { give, growTo } from '../testing/gifts'
import { holdingsOf } from '../testing/holdingsOf'
import { TestRealm } from '../testing/TestRealm'
import type { Visitor } from '../testing/Visitor'
import { WholeClient } from '../testing/WholeClient'
import { bagOf } from './bagOf'

const STRONGER_POTION = 200102
const WINE = 200_201
/** Can be used up to level 60. */
const LEVEL_PILL = 140_147
const FIRST_PURCHASE = 270_001
/** The category of items that restore life. */
const HEALING = 2001

let host: TestRealm
let player: WholeClient
beforeEach(async () => {
  host = await TestRealm.open()
  player = await WholeClient.inGame(host)
  await player.until(() => gameData.buffInfo.buffList.length)
})

/** The pill is for lower levels, some looks need a career level, and some mounts come only with training. */
const tooEarly = [
  '六十级经验丹',
  ...['流霞披风', '惊鸿披风', '踏浪披风', '枣红马', '九色鹿', '斑斓虎', '云中鹤'].map((name) => `${name}·幻化`),
]
it.each([
  ['needs it', []],
  ['does not need it', ['赦免令', '随机龙纹', '龙纹匣']],
])('every usable item works or says why not, for a role that %s', async (_, useless) => {
  const isInNeed = !useless.length
  const own = await TestRealm.open()
  const visitor = await own.enter()
  const role = own.newestRole
  const sceneRole = sceneRoleOf(role)
  growTo(role, 50)
  if (!isInNeed) givePatterns(role.player as Player, 402_004, PATTERN_BAG_SIZE)
  const usable = [...own.realm.templates.itemTemplateList.records.values()].filter(
    // Some items only open a window.
    ({ canuse, career, triggersUse }) => canuse && career < 2 && !triggersUse.length,
  )
  expect(usable.length).toBeGreaterThan(50)
  const silent: string[] = []
  const refused: string[] = []
  for (const { templateId, name } of usable) {
    // Flowers and healing items need a pause.
    own.pass(MS.minute)
    sceneRole.blamedUntil = isInNeed ? own.realm.seconds + SECONDS.hour : 0
    sceneRole.heal()
    if (isInNeed) sceneRole.lose(sceneRole.maxHp / 2, sceneRole)
    give(role, templateId)
    const held = bagOf(role).count(templateId)
    const [item] = bagOf(role)
      .in(BAGTYPE.main)
      .filter((other) => other.templateId === templateId)
    await visitor.codes()
    visitor.send(ItemUseRequest, { itemId: item?.id ?? 0, bagType: BAGTYPE.main, count: 1 })
    const codes = await visitor.codes()
    const isGone = bagOf(role).count(templateId) < held
    const isExplained = codes.includes(SystemMessageAnswer.code)
    const others = codes.filter((code) => code !== BagItemsAnswer.code && code !== SystemMessageAnswer.code)
    if (isGone ? !others.length : !isExplained) silent.push(name)
    if (!isGone) refused.push(name)
  }
  expect(silent).toEqual([])
  const healing = usable.filter(({ category }) => category === HEALING && !isInNeed).map(({ name }) => name)
  expect(new Set(refused)).toEqual(new Set([...tooEarly, ...useless, ...healing]))
})

it.each([
  // Two of them are money.
  ['江湖行囊', 7, 5],
  ['龙纹匣', 3, 3],
])('%s shows its contents after the player has received them', async (name, count, kept) => {
  const goods = [...host.realm.templates.itemTemplateList.records.values()]
  const { templateId = 0 } = goods.find((item) => item.name === name) ?? {}
  give(host.newestRole, templateId)
  const box = () => gameData.bagInfo.getBagItemByTempId(templateId)
  await player.until(box)
  const shown: unknown[] = []
  const { bagInfo, furnaceInfo } = player.act(() => gameData)
  player.act(() => {
    const show = ({ data: [, , rewards] }: EventOf<'common_show_box_use'>) => {
      const had = rewards.filter((reward) =>
        reward instanceof ItemInfo
          ? bagInfo.getItemCountByTempId(reward.templateId) >= reward.count
          : furnaceInfo.longWenBagItemLst.some(({ itemTemplateId }) => itemTemplateId === reward.itemTemplateId),
      )
      shown.push(rewards.length, had.length, box())
    }
    app.eventBus.addEventListener(gameData.eventTypes.common_show_box_use, show, shown)
    const item = box()
    if (item) app.itemUseTester.tryUseItem(item)
  })
  await player.until(() => shown.length)
  expect(shown).toEqual([count, kept, undefined])
  // Money goes into the purse.
  expect(bagOf(host.newestRole).count(host.realm.templates.itemTemplateList.copperItemId)).toBe(0)
})

it('the weapon from the chest for the first purchase has the stars that the chest shows', async () => {
  give(host.newestRole, FIRST_PURCHASE)
  await player.until(() => gameData.bagInfo.getBagItemByTempId(FIRST_PURCHASE))
  player.act(() => {
    const { id = 0 } = gameData.bagInfo.getBagItemByTempId(FIRST_PURCHASE) ?? {}
    app.selfDataMessageSender.useItem(id, BAGTYPE.main, 1)
  })
  await player.settled()
  const bag = bagOf(host.newestRole)
  const weapon = bag.in(BAGTYPE.main).find((item) => bag.templateOf(item)?.category === CATEGORYTYPE.WUQI)
  expect(weapon?.rollProperties.map(({ id }) => id)).toEqual([9, 13])
})

it('a random pattern stays in the bag while the pattern bag is full, and the player is told', async () => {
  const role = host.newestRole
  const goods = [...host.realm.templates.itemTemplateList.records.values()]
  const { templateId: pattern = 0 } = goods.find(({ name }) => name === '随机龙纹') ?? {}
  give(role, pattern)
  if (role.player) givePatterns(role.player, pattern, PATTERN_BAG_SIZE)
  await player.until(() => gameData.bagInfo.getBagItemByTempId(pattern))
  player.act(() =>
    app.selfDataMessageSender.useItem(gameData.bagInfo.getBagItemByTempId(pattern)?.id ?? 0, BAGTYPE.main, 1),
  )
  await player.untilSees('龙纹背包空间不足')
  expect(bagOf(role).count(pattern)).toBe(1)
})

it.each([
  ['boxes', 100_101, () => holdingsOf(host.newestRole)],
  ['sticks of incense', 143_601, () => host.newestRole.exp],
  ['pardons', 142_701, () => sceneRoleOf(host.newestRole).pkValue],
  ['titles', 110_001, async (own: Visitor) => (await own.latest(TitlesAnswer)).titles],
  ['cards for offline time', 143_001, (own: Visitor) => own.latest(OfflineTimeAnswer)],
  ['potions', 200_102, async (own: Visitor) => (await own.latest(BuffsAnswer)).buffs],
  ['VIP cards', 270_101, async (own: Visitor) => (await own.latest(VipInfoAnswer)).leftTime],
])('using three %s at once works like using them one by one', async (_, templateId, read) => {
  const use = async (name: string, counts: readonly number[]) => {
    const own = await host.enter(name, name)
    // Experience depends on the level, which cannot rise any more.
    growTo(host.newestRole, host.realm.templates.playerLevelTemplateList.maxLevel)
    sceneRoleOf(host.newestRole).blamedUntil = host.realm.seconds + 50 * SECONDS.hour
    give(host.newestRole, templateId, 3)
    const [item] = [...bagOf(host.newestRole).items.values()].filter((item) => item.templateId === templateId)
    for (const count of counts) own.send(ItemUseRequest, { itemId: item?.id ?? 0, bagType: BAGTYPE.main, count })
    await own.settled()
    return read(own)
  }
  expect(await use('林小雨', [3])).toEqual(await use('沈青梧', [1, 1, 1]))
})

it.each([
  [50, 3],
  [59, 1],
])('at level %i, a role uses %i of three pills, each for one level', async (level, used) => {
  const own = await host.enter('林小雨', '林小雨')
  const role = host.newestRole
  growTo(role, level)
  give(role, LEVEL_PILL, 3)
  const item = [...bagOf(role).items.values()].find(({ templateId }) => templateId === LEVEL_PILL)
  own.send(ItemUseRequest, { itemId: item?.id ?? 0, bagType: BAGTYPE.main, count: 3 })
  await own.settled()
  expect([role.level, bagOf(role).count(LEVEL_PILL)]).toEqual([level + used, 3 - used])
})

it('the end of a cup of wine is reported once, however many potions followed it', async () => {
  const own = await host.enter('林小雨', '林小雨')
  for (const templateId of [WINE, STRONGER_POTION, STRONGER_POTION, STRONGER_POTION]) {
    give(host.newestRole, templateId)
    const item = [...bagOf(host.newestRole).items.values()].find((item) => item.templateId === templateId)
    own.send(ItemUseRequest, { itemId: item?.id ?? 0, bagType: BAGTYPE.main, count: 1 })
    await own.codes()
  }
  host.pass(10 * MS.minute)
  await own.settled()
  expect(own.count(BuffsAnswer)).toBe(1)
})

it('a second practice server in the same process does not change how items work', async () => {
  await TestRealm.open({ templates: new TemplateRegistry() })
  const { records } = host.realm.templates.itemTemplateList
  const { templateId = 0 } = [...records.values()].find(({ category }) => category === CATEGORYTYPE.EXP_DAN_RATE) ?? {}
  give(host.newestRole, templateId)
  await player.until(() => gameData.bagInfo.getBagItemByTempId(templateId))
  player.act(() => {
    const { id = 0 } = gameData.bagInfo.getBagItemByTempId(templateId) ?? {}
    app.selfDataMessageSender.useItem(id, BAGTYPE.main, 1)
  })
  await player.until(() => !gameData.bagInfo.getBagItemByTempId(templateId))
})

it('the first experience potion lasts an hour; then a stronger one is offered', async () => {
  const isStronger = () => gameData.buffInfo.getBuffByType(gameData.buffInfo.EXP_BUFF) !== undefined
  await player.until(isStronger)
  give(host.newestRole, STRONGER_POTION)
  await player.until(() => gameData.bagInfo.getBagItemByTempId(STRONGER_POTION))
  expect(player.sees('两倍经验药水')).toEqual([])
  host.pass(MS.hour)
  await player.until(() => !isStronger())
  await player.untilSees('两倍经验药水')
})
