import { beforeEach, describe, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { listen } from '../../../test/events'
import { app, gameData } from '../../core/app'
import { BagItemsAnswer, BoxUseAnswer, DayLimitAnswer, ItemChange, ItemSellRequest } from '../../net/bag/bagMessages'
import { SmeltRequest } from '../../net/forge/forgeMessages'
import { IdentifiedItem } from '../../net/wire/IdentifiedItem'
import type { SelfPlayerInfo } from '../player/SelfPlayerInfo'
import { EquipTemplateInfo } from '../tables/EquipTemplateInfo'
import { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { fillList, row } from '../tables/templateFile'
import { CATEGORYTYPE } from '../types/CategoryType'
import { EVENTTYPE, type EventId } from '../types/EventType'
import { ITEMGETTYPE } from '../types/ItemGetType'
import { BAGTYPE } from './BagType'

const { main, worn, partner, warehouse } = BAGTYPE
const { ItemTidyUpdate, ItemGetOnShop, MIJING } = ITEMGETTYPE
// Templates
const WINE = 1
const PILL = 2
const SWORD = 3
const PURPLE_SWORD = 4
const SASH = 5

let client: TestClient
let player: SelfPlayerInfo
/** Events of the bag, in order. */
let announced: unknown[]
const addGainItem = vi.fn()
const quickUseAdd = vi.fn()

beforeEach(async () => {
  client = await TestClient.inGame()
  Object.assign(app, { gainEffectQueue: { addGainItem }, mainPopTester: { quickUseAdd } })
  vi.clearAllMocks()
  player = Object.assign(gameData.selfPlayerInfo, { level: 40, career: 1, warehouseCapacity: 8 })
  const equipment = { cansell: true, smelterExp: 5, quality: 3 }
  fillList(gameData.templates.itemTemplateList, [
    row(ItemTemplateInfo, { templateId: WINE, category: 1400, quality: 2 }),
    row(ItemTemplateInfo, { templateId: PILL, category: 1500, quality: 4, canQuickUse: 1 }),
    row(EquipTemplateInfo, { ...equipment, templateId: SWORD, category: CATEGORYTYPE.WUQI }),
    row(EquipTemplateInfo, { ...equipment, templateId: PURPLE_SWORD, category: CATEGORYTYPE.WUQI, quality: 4 }),
    row(EquipTemplateInfo, { ...equipment, templateId: SASH, category: CATEGORYTYPE.PARTNER_SITAO }),
  ])
  announced = []
  const { common_bagUpdate, common_bagItemsChange, common_itemInfoAdd, common_itemInfoRemove } = EVENTTYPE
  listen(
    announced,
    gameData.bagInfo,
    common_bagUpdate,
    common_bagItemsChange,
    common_itemInfoAdd,
    common_itemInfoRemove,
  )
})

type Change = Partial<ItemChange> & { id: number }
function receive(...changes: Change[]) {
  client.receive(BagItemsAnswer, {
    items: changes.map(({ id, ...change }) => ({
      id,
      change: row(ItemChange, { bagType: main, templateId: WINE, count: 1, ...change }),
    })),
  })
}
const remove = (...ids: number[]) =>
  client.receive(BagItemsAnswer, { items: ids.map((id) => ({ id, change: undefined })) })
const listenTo = (type: EventId) => {
  const listener = vi.fn()
  app.eventBus.addEventListener(type, ({ data }) => listener(data), listener)
  return listener
}

describe('a burst of changes', () => {
  it('is announced once, ten frames after its last message', () => {
    for (const id of [1, 2, 3]) {
      receive({ id, cellIndex: id })
      client.tick(2)
    }
    expect(announced.splice(0)).toEqual([1, 2, 3].map((id) => [EVENTTYPE.common_itemInfoAdd, [main, id]]))
    client.tick(7)
    expect(announced).toEqual([])
    client.tick()
    expect(announced.splice(0)).toEqual([EVENTTYPE.common_bagUpdate, EVENTTYPE.common_bagItemsChange])
    client.tick(30)
    expect(announced).toEqual([])
  })

  it('that only affects counts does not announce changed lists', () => {
    receive({ id: 1 })
    client.tick(20)
    announced.length = 0
    receive({ id: 1, count: 9 })
    client.tick(20)
    expect(announced).toEqual([EVENTTYPE.common_bagItemsChange])
    expect(gameData.bagInfo.getItemCountByTempId(WINE)).toBe(9)
  })

  it('that comes from sorting is announced at once', () => {
    receive({ id: 1, bagType: warehouse, getType: MIJING }, { id: 2, bagType: warehouse, getType: ItemTidyUpdate })
    expect(announced.splice(0)).toEqual([
      [EVENTTYPE.common_itemInfoAdd, [warehouse, 1]],
      [EVENTTYPE.common_bagUpdate, [warehouse, 'zhengli']],
    ])
    client.tick(20)
    expect(announced).toEqual([EVENTTYPE.common_bagItemsChange])
  })
})

describe('items', () => {
  it('are added, move to another bag and are removed', () => {
    const { bagInfo } = gameData
    receive({ id: 7, templateId: SWORD, cellIndex: 3 })
    expect(bagInfo.getEquipByPos(10)).toBeUndefined()
    receive({ id: 7, templateId: SWORD, bagType: worn, cellIndex: -1 })
    expect(bagInfo.getEquipByPos(10)).toBe(bagInfo.getItemAt(7))
    expect(bagInfo.bagLists[main]).toEqual([])
    remove(7, 8)
    expect(bagInfo.getEquipByPos(10)).toBeUndefined()
    expect(bagInfo.getItemAt(7)).toBeUndefined()
    expect(announced).toEqual([
      [EVENTTYPE.common_itemInfoAdd, [main, 7]],
      [EVENTTYPE.common_itemInfoRemove, [main, 7, 3]],
      [EVENTTYPE.common_itemInfoRemove, [worn, 7, -1]],
    ])
  })

  it('of an unknown kind or bag do no harm', () => {
    vi.spyOn(console, 'warn').mockImplementation(() => {})
    receive({ id: 1, templateId: 404 }, { id: 2, bagType: 5 }, { id: 3 })
    expect(gameData.bagInfo.bagLists[main].map(({ id }) => id)).toEqual([3])
    expect([1, 2, 3].map((id) => gameData.bagInfo.getItemAt(id)?.id)).toEqual([1, 2, 3])
  })

  it('are sorted after ten frames in bags without fixed cells', () => {
    receive(
      { id: 1, bagType: partner, templateId: SASH },
      { id: 2, bagType: partner, templateId: WINE, count: 1 },
      { id: 3, bagType: partner, templateId: WINE, count: 5 },
      { id: 4, templateId: SWORD },
      { id: 5, templateId: WINE },
    )
    client.tick(10)
    const ids = (bagType: number) => gameData.bagInfo.bagLists[bagType]?.map(({ id }) => id)
    expect([ids(partner), ids(main)]).toEqual([
      [1, 3, 2],
      [4, 5],
    ])
  })

  it('show what the player gained', () => {
    const bought = listenTo(EVENTTYPE.shop_buySuccessPanel)
    receive({ id: 1, templateId: PILL, count: 3 })
    receive({ id: 1, templateId: PILL, count: 5, getType: ItemGetOnShop }, { id: 2, getType: ItemGetOnShop })
    expect(bought.mock.calls).toEqual([[[PILL, 2, ItemGetOnShop]]])
    expect(addGainItem.mock.calls).toEqual([[WINE, ItemGetOnShop]])
  })

  it.each([
    [49, ItemTidyUpdate, 1],
    [50, ItemTidyUpdate, 0],
    [50, ItemGetOnShop, 1],
  ])('are offered for use (level %i, reason %i): %i', (level, getType, offers) => {
    player.level = level
    receive({ id: 1, templateId: PILL, getType }, { id: 2, getType }, { id: 3, templateId: PILL, bagType: warehouse })
    expect(quickUseAdd.mock.calls.map(([item]) => item.id)).toEqual(offers ? [1] : [])
  })
})

describe('BagInfo', () => {
  it('counts items, free cells and levels', () => {
    const { bagInfo } = gameData
    receive(
      { id: 1, count: 3, isBound: true },
      { id: 2, count: 2 },
      { id: 3, count: 4, bagType: warehouse },
      { id: 4, templateId: SWORD, bagType: worn, qhLevel: 3, suitLv: 1 },
      { id: 5, templateId: SWORD },
    )
    expect(bagInfo.getItemCountByTempId(WINE)).toBe(5)
    expect([6, 7].map((count) => bagInfo.getHasUnbindItemByTempId(WINE, count))).toEqual([true, false])
    expect([5, 6].map((count) => bagInfo.hasBagSpace(count))).toEqual([true, false])
    expect(bagInfo.getEquipStrengthAllLv()).toBe(3)
    expect(bagInfo.getBaseCanRongLianEquipNum(0, 3)).toBe(1)
    expect(bagInfo.getItemInfoByCellIndex(warehouse, 0)?.id).toBe(3)
  })

  it('shows the contents of an opened box', () => {
    const shown = listenTo(EVENTTYPE.common_show_box_use)
    const box = { boxTemplateId: 9, boxItemId: 8 }
    const item = row(IdentifiedItem, { id: 5, templateId: SWORD })
    client.receive(BoxUseAnswer, { ...box, contents: { type: 1, items: [item], patterns: [] } })
    const found = [1, 3, 2].map((type) => ({ templateId: WINE, level: 1, type, count: 2 }))
    client.receive(BoxUseAnswer, { ...box, contents: { type: 2, items: [], patterns: found } })
    const [items, patterns] = shown.mock.calls.flat()
    expect(items).toMatchObject([8, 1, [{ id: 5, templateId: SWORD }], 9])
    const essence = { type: 3, count: 1 }
    expect(patterns).toMatchObject([8, 2, [{ type: 1, count: 2 }, essence, essence], 9])
    expect(gameData.bagInfo.getItemAt(5)).toBeUndefined()
  })

  it('makes room during auto-fight, but keeps items that are locked in a slot', () => {
    const { bagInfo, settingInfo } = gameData
    vi.spyOn(settingInfo, 'getSetByType').mockReturnValue(true)
    const swords = [1, 2, 3].map((id) => ({ id, templateId: PURPLE_SWORD }))
    receive(...swords, { id: 4, templateId: SWORD, bagType: worn })
    bagInfo.afkSellRongLianItem()
    expect(client.sent(SmeltRequest)).toEqual([])

    player.warehouseCapacity = 7
    player.career = 2
    receive({ id: 5, templateId: SWORD })
    Object.assign(bagInfo.getItemAt(2) ?? {}, { lockType: 1 })
    bagInfo.afkSellRongLianItem()
    expect(client.sent(SmeltRequest)).toEqual([{ itemIds: [1, 3] }])
    expect(client.sent(ItemSellRequest)).toMatchObject([{ needZhengLi: true, items: [{ id: 5, count: 1 }] }])
  })

  it('clears everything for another role', () => {
    receive({ id: 1 }, { id: 2, bagType: partner })
    client.receive(DayLimitAnswer, { uses: [{ type: 4, count: 2 }] })
    client.receive(DayLimitAnswer, { uses: [{ type: 5, count: 1 }] })
    expect([...gameData.bagInfo.dayLimtList]).toEqual([
      [4, 2],
      [5, 1],
    ])
    announced.length = 0
    gameData.resetData()
    client.tick(20)
    expect(gameData.bagInfo).toMatchObject({ itemsById: new Map(), dayLimtList: new Map() })
    expect(gameData.bagInfo.bagLists[main]).toEqual([])
    expect(announced).toEqual([])
  })
})
