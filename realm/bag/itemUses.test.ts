import { beforeEach, expect, it } from 'vitest'
import { app, gameData } from '../../src/core/app'
import type { EventOf } from '../../src/core/GameEvent'
import { MS } from '../../src/core/utils/times'
import { BAGTYPE } from '../../src/data/bag/BagType'
import { TemplateRegistry } from '../../src/data/tables/TemplateRegistry'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { give } from '../testing/gifts'
import { TestRealm } from '../testing/TestRealm'
import { WholeClient } from '../testing/WholeClient'
import { bagOf } from './bagOf'

const { UPLV_DAN, EXP_DAN_RATE, EXP_DRUG, YBCARD, SHENBING, TITLE, GUAJICARD } = CATEGORYTYPE
const RANDOM_PATTERN = 1343

let host: TestRealm
let player: WholeClient
beforeEach(async () => {
  host = await TestRealm.open()
  player = await WholeClient.inGame(host)
  await player.until(() => gameData.buffInfo.buffList.length)
})

it.each<[name: string, category: number, change: () => unknown]>([
  ['a pill', UPLV_DAN, () => gameData.selfPlayerInfo.level],
  ['incense', EXP_DAN_RATE, () => gameData.selfPlayerInfo.exp],
  ['a potion', EXP_DRUG, () => gameData.buffInfo.getBuffByType(gameData.buffInfo.EXP_BUFF)?.id],
  ['a card', YBCARD, () => gameData.selfPlayerInfo.vipLevel],
  ['a card for the time away', GUAJICARD, () => gameData.dailyActivityInfo.offlineMinutes],
  ['a title', TITLE, () => gameData.titleList.getList().size],
  ['a pattern that nobody knows yet', RANDOM_PATTERN, () => gameData.furnaceInfo.longWenBagItemLst.length],
  ['a look of the weapon', SHENBING, () => stars(COMMONSTATICTYPE.style_ShenBing)],
])('%s is used up and does something', async (_, category, change) => {
  const goods = [...host.realm.templates.itemTemplateList.records.values()]
  const isOne = (one: (typeof goods)[number]) => one.category === category && one.canuse && one.career < 2
  const { templateId = 0 } = goods.findLast(isOne) ?? {}
  give(host.newestRole, templateId)
  await player.until(() => gameData.bagInfo.getBagItemByTempId(templateId))
  const before = player.act(change)
  player.act(() => {
    const { id = 0 } = gameData.bagInfo.getBagItemByTempId(templateId) ?? {}
    app.selfDataMessageSender.useItem(id, BAGTYPE.main, 1)
  })
  await player.until(() => !gameData.bagInfo.getBagItemByTempId(templateId))
  await player.until(() => change() !== before)
})

it.each([
  ['江湖行囊', 7],
  ['龙纹匣', 3],
])('%s opens from the bag, and is gone when the player sees what it held', async (name, count) => {
  const goods = [...host.realm.templates.itemTemplateList.records.values()]
  const { templateId = 0 } = goods.find((one) => one.name === name) ?? {}
  give(host.newestRole, templateId)
  const box = () => gameData.bagInfo.getBagItemByTempId(templateId)
  await player.until(box)
  const shown: unknown[] = []
  player.act(() => {
    const show = ({ data: [, , rewards] }: EventOf<'common_show_box_use'>) => shown.push(rewards.length, box())
    app.eventBus.addEventListener(gameData.eventTypes.common_show_box_use, show, shown)
    const item = box()
    if (item) app.itemUseTester.tryUseItem(item)
  })
  await player.until(() => shown.length)
  expect(shown).toEqual([count, undefined])
  // Money goes into the purse.
  expect(bagOf(host.newestRole).count(host.realm.templates.itemTemplateList.copperItemId)).toBe(0)
})

it('another practice server in the same process has uses of its own', async () => {
  await TestRealm.open({ templates: new TemplateRegistry() })
  const { records } = host.realm.templates.itemTemplateList
  const { templateId = 0 } = [...records.values()].find(({ category }) => category === UPLV_DAN) ?? {}
  give(host.newestRole, templateId)
  await player.until(() => gameData.bagInfo.getBagItemByTempId(templateId))
  player.act(() => {
    const { id = 0 } = gameData.bagInfo.getBagItemByTempId(templateId) ?? {}
    app.selfDataMessageSender.useItem(id, BAGTYPE.main, 1)
  })
  await player.until(() => !gameData.bagInfo.getBagItemByTempId(templateId))
})

it('the potion that every role starts with lasts an hour', async () => {
  const isStronger = () => gameData.buffInfo.getBuffByType(gameData.buffInfo.EXP_BUFF) !== undefined
  await player.until(isStronger)
  host.pass(MS.hour)
  await player.until(() => !isStronger())
})

const stars = (type: number) =>
  [...(gameData.fashionInfo.getFashionInfo(type)?.fashionItems.values() ?? [])].reduce(
    (sum, { star }) => sum + star + 1,
    0,
  )
