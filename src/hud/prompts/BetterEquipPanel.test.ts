import { beforeEach, expect, it } from 'vitest'
import { equipId } from '../../../content/tables/equipment'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { EVENTTYPE } from '../../data/types/EventType'
import { EquipWearRequest, ItemUseRequest } from '../../net/bag/bagMessages'
import { TitleWearRequest } from '../../net/title/titleMessages'

const boots = (quality: number) => equipId({ category: CATEGORYTYPE.XIEZI, stage: 1, quality, career: 1 })
const POOR = boots(2)
const GOOD = boots(3)
const BEST = equipId({ category: CATEGORYTYPE.XIEZI, stage: 2, quality: 4, career: 1 })
const LATER = equipId({ category: CATEGORYTYPE.XIEZI, stage: 4, quality: 4, career: 1 })
const GIFT = 270002
const TITLE = 110_001

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo, { level: 50 })
  app.createMainPopTester()
})

function gain(...templateIds: number[]) {
  const items = templateIds.map((templateId) => client.give(templateId))
  for (const item of items) app.mainPopTester?.quickUseAdd(item)
  client.tick()
  return items
}
/** Changes the bag like a message of the server. */
function changeBag(change: () => void) {
  change()
  gameData.bagInfo.announce(gameData.eventTypes.common_bagItemsChange)
  client.tick()
}
function wear(item: ItemInfo) {
  gameData.bagInfo.removeItem(item.id)
  client.give(item.templateId, { id: item.id, bagType: BAGTYPE.worn })
}
const worn = () => client.sent(EquipWearRequest).map(({ itemId }) => itemId)

it('puts better equipment on young players automatically, but never worse', () => {
  const [good, poor] = gain(GOOD, POOR) as [ItemInfo, ItemInfo]
  expect(client.texts).toContain('装 备(5)')
  client.seconds(3)
  changeBag(() => client.give(GIFT))
  client.seconds(2.5)
  // The server may take its time.
  client.seconds(10)
  changeBag(() => wear(good))
  client.seconds(10)
  expect(worn()).toEqual([good.id])

  changeBag(() => wear(poor))
  gameData.selfPlayerInfo.level = 51
  const [best] = gain(BEST) as [ItemInfo]
  client.seconds(10)
  client.tapText('装 备')
  expect(worn()).toEqual([good.id, best.id])
})

it('offers equipment when its level is reached, and before a potion that was ignored', () => {
  gain(LATER)
  gain(GIFT)
  const offers = () => client.sees('新的装备', '使 用')
  expect(offers()).toEqual(['使 用'])
  gameData.selfPlayerInfo.setLevel(60)
  client.tick()
  expect(offers()).toEqual(['新的装备'])
})

it('offers another copy for a later level if the first one is sold', () => {
  const [first] = gain(LATER) as [ItemInfo]
  const second = client.give(LATER, { id: 2 })
  app.mainPopTester?.quickUseAdd(second)
  changeBag(() => gameData.bagInfo.removeItem(first.id))
  gameData.selfPlayerInfo.setLevel(60)
  client.tick()
  client.tapText('装 备')
  expect(worn()).toEqual([second.id])
})

it('offers the better one of two new pieces', () => {
  gameData.selfPlayerInfo.level = 51
  gain(GOOD)
  const [best] = gain(BEST, POOR) as [ItemInfo]
  changeBag(() => undefined)
  client.tapText('装 备')
  expect([worn(), client.sees('新的装备')]).toEqual([[best.id], []])
})

it('shows better equipment before a potion', () => {
  gain(GIFT)
  expect(client.texts).toContain('使 用')
  const [best] = gain(BEST) as [ItemInfo]
  changeBag(() => undefined)
  expect([client.texts.includes('使 用'), client.texts.includes('装 备(5)')]).toEqual([false, true])
  client.seconds(5.5)
  changeBag(() => wear(best))
  expect(client.texts).toContain('使 用')
})

it('wears the title that it offers', () => {
  const [item] = gain(TITLE) as [ItemInfo]
  client.tapText('佩 戴')
  expect([client.sent(ItemUseRequest), client.sent(TitleWearRequest)]).toMatchObject([
    [{ itemId: item.id }],
    [{ titleId: item.template?.effectParams[0] }],
  ])
})

it('withdraws offers of items that are gone, and shows the next offer', () => {
  const [gift] = gain(GIFT, BEST) as [ItemInfo]
  expect(client.texts).toContain('使 用')
  changeBag(() => gameData.bagInfo.removeItem(gift.id))
  expect([client.texts.includes('使 用'), client.texts.includes('装 备(5)')]).toEqual([false, true])
})

it('offers a card for offline time until the player has enough of it', () => {
  const { dailyActivityInfo } = gameData
  dailyActivityInfo.updateOfflineTime(150)
  client.tick()
  expect(client.texts).toContain('剩余不足3小时')
  dailyActivityInfo.updateOfflineTime(100)
  expect(client.texts).toContain('剩余不足2小时')
  dailyActivityInfo.updateOfflineTime(180)
  expect(client.texts).not.toContain('查 看')
})

it.each([
  [9, ['批量使用']],
  [10, ['每日必做', '批量使用']],
])('lets a player of level %i choose how many of several cards to use', (level, shown) => {
  gameData.selfPlayerInfo.level = level
  client.give(gameData.templates.itemTemplateList.offlineCardList[0] ?? 0, { count: 3 })
  gameData.dailyActivityInfo.updateOfflineTime(150)
  client.tapText('查 看')
  client.tick()
  expect(client.sees('每日必做', '批量使用')).toEqual(shown)
})

it.each<[prompt: string, open: () => unknown, words: string]>([
  ['an offer', () => gain(BEST), '新的装备'],
  [
    'the reminder of a boss',
    () => app.panelManager.showPanel('SceneBossRemindPanel', undefined, { below: true }),
    '立即前往',
  ],
  ['an invitation', () => app.panelManager.showPanel('ActivityJoinPanel', undefined, { below: true }), '立即参加'],
  ['a hint about a pet', () => app.eventBus.announce(EVENTTYPE.rolePet_showAlertTips, [1, 1]), '前往购买'],
])('%s moves aside for unfolded icons', (_, open, words) => {
  open()
  const folds = app.sceneModule?.panelController.mainMenu2.localIconController.folds
  const [beside, above] = [false, true].map((isFolded) => {
    folds?.setBottomFold(isFolded, { always: true })
    return client.findText(words)?.toWorld().x
  })
  expect(beside).toBeLessThan(above ?? 0)
})
