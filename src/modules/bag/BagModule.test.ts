import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { loseItems, type ReceivedItem, receiveItems } from '../../../test/receiveItems'
import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { row } from '../../data/tables/templateFile'
import { EVENTTYPE } from '../../data/types/EventType'
import { ITEMGETTYPE } from '../../data/types/ItemGetType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import {
  BagMoveRequest,
  BagSortRequest,
  BoxUseAnswer,
  ItemSellRequest,
  ItemUseRequest,
  StackSplitRequest,
} from '../../net/bag/bagMessages'
import { IdentifiedItem } from '../../net/wire/IdentifiedItem'
import { BagItemLstView, BagMode } from '../../ui/grids/BagItemLstView'
import { ItemGrid } from '../../ui/grids/ItemGrid'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { ScrollContainer } from '../../ui/scroll/ScrollContainer'

const { main, worn, warehouse } = BAGTYPE
const CAPACITY = 100
/** Height of a row of cells, in points. */
const ROW = 94
const WINE = 200201
const BOX = 100101
/** Template ids consist of career, stage, quality and slot. */
const SPEAR = 1040410
const BEST_SPEAR = 1080710

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { warehouseCapacity: CAPACITY, level: 200 })
})

/** Adds items to the bag, wine by default. */
const receive = (...items: (Partial<ReceivedItem> & { id: number })[]) =>
  receiveItems(client, ...items.map((item) => ({ bagType: main, templateId: WINE, ...item })))
const lose = (...ids: number[]) => loseItems(client, ...ids)
const open = (...tabs: number[]) => client.open(MODULETYPE.bag, ...tabs)
/** The visible cell of an item. */
const cellOf = (id: number) => {
  const cells = client.nodes.filter((node) => node instanceof ItemGrid)
  return cells.findLast((cell) => cell.getItemInfo()?.id === id) as ItemGrid
}
function doubleTap(id: number) {
  client.tap(cellOf(id))
  client.tap(cellOf(id))
}

describe('the bag', () => {
  it('shows each item in its cell, scrolls to new items, and drops the selection when an item leaves', () => {
    receive({ id: 1 }, { id: 2 })
    open()
    const first = cellOf(1).toWorld()
    client.tap(cellOf(2))
    expect(client.sees('使 用', '出 售')).not.toEqual([])
    app.tipManager.hide()
    client.tick()
    expect(cellOf(2).getSelectState()).toBe(true)

    receive({ id: 40 })
    // It scrolls only as far as the last row.
    expect([cellOf(1), cellOf(40).toWorld().y]).toEqual([undefined, first.y - 4 * ROW])

    lose(40)
    receive({ id: 3 })
    expect([cellOf(3).toWorld().y, cellOf(2).getSelectState()]).toEqual([first.y, false])
  })

  it('does not scroll when a worn piece is taken off', () => {
    receive({ id: 1 }, { id: 40, templateId: SPEAR, bagType: worn })
    open()
    lose(40)
    receive({ id: 40, templateId: SPEAR })
    expect([cellOf(1), cellOf(40)]).toEqual([expect.anything(), undefined])
  })

  it('does not scroll during auto-fight', () => {
    receive({ id: 1 })
    open()
    app.sceneModule?.attackController.startAutoFight()
    receive({ id: 40 })
    expect([cellOf(1), cellOf(40)]).toEqual([expect.anything(), undefined])
  })

  it('is sorted at once and keeps the selected item', () => {
    receive({ id: 1 }, { id: 30 })
    open()
    client.tap(cellOf(1))
    app.tipManager.hide()
    const getType = ITEMGETTYPE.ItemTidyUpdate
    receive({ id: 30, cellIndex: 0, getType }, { id: 1, cellIndex: 1, getType })
    expect(cellOf(30).toWorld().x).toBeLessThan(cellOf(1).toWorld().x)
    expect([cellOf(30), cellOf(1)].map((cell) => cell.getSelectState())).toEqual([false, true])
  })

  it('blocks the sort button for a while, separately for bag and warehouse', () => {
    open()
    client.tapText('整 理')
    expect(client.sent(BagSortRequest)).toEqual([{ bagType: main }])
    client.tapText('整理(5)')
    client.seconds(2)
    open(PANELTABTYPE.cangku)
    client.tapText('背包整理(3)', '仓库整理')
    expect(client.sent(BagSortRequest)).toEqual([{ bagType: main }, { bagType: warehouse }])
    client.seconds(3.1)
    expect(client.sees('背包整理', '仓库整理(2)')).toHaveLength(2)
    open(PANELTABTYPE.bag)
    client.tapText('整 理')
    expect(client.sent(BagSortRequest)).toHaveLength(3)
  })

  it('stands next to the worn equipment, with a sign on empty slots', () => {
    receive({ id: 1, templateId: SPEAR, bagType: worn }, { id: 2, templateId: BEST_SPEAR })
    open()
    expect([cellOf(1) !== undefined, cellOf(2) !== undefined]).toEqual([true, true])
    receive({ id: 1, templateId: SPEAR }, { id: 2, templateId: BEST_SPEAR, bagType: worn })
    expect(cellOf(2).toWorld().x).toBeLessThan(cellOf(1).toWorld().x)
    lose(2)
    expect(cellOf(2)).toBeUndefined()
  })

  it('offers tradable items on the market', () => {
    const offered = dataOf(app.eventBus, EVENTTYPE.common_showMarketSellPanel)
    receive({ id: 1, templateId: SPEAR, isBound: true }, { id: 2, templateId: SPEAR })
    const window = new BasePanel()
    window.addChild(new BagItemLstView(BagMode.market))
    window.show()
    client.tick(5)
    client.tap(cellOf(1))
    expect([offered, client.sees('该物品无法出售').length, cellOf(1).getSelectState()]).toEqual([[], 1, false])
    client.tap(cellOf(2))
    expect(offered).toEqual([[gameData.bagInfo.getItemAt(2), '上架']])
    app.eventBus.removeListenersOf(offered)
  })
})

describe('the warehouse', () => {
  it('exchanges items with the bag on a double tap', () => {
    receive({ id: 1 }, { id: 2, bagType: warehouse })
    open(PANELTABTYPE.cangku)
    doubleTap(1)
    doubleTap(2)
    expect(client.sent(BagMoveRequest)).toEqual([
      { fromBagType: main, toBagType: warehouse, itemIds: [1] },
      { fromBagType: warehouse, toBagType: main, itemIds: [2] },
    ])
    receive({ id: 1, bagType: warehouse }, { id: 2 })
    expect(cellOf(1).toWorld().x).toBeLessThan(cellOf(2).toWorld().x)
  })

  it('scrolls to a stored piece, even if it was worn before or the role fights by itself', () => {
    const store = (bagType: number, cellIndex = 0) =>
      receive({ id: 40, templateId: SPEAR, bagType, cellIndex }, { id: 1, bagType: main, cellIndex: 1 })
    open(PANELTABTYPE.cangku)
    store(worn)
    store(main)
    store(warehouse, 60)
    expect(cellOf(40)).toBeDefined()
    store(main)
    app.sceneModule?.attackController.startAutoFight()
    store(warehouse, 99)
    expect(cellOf(40)).toBeDefined()
  })

  it('reports which side is full', () => {
    gameData.selfPlayerInfo.warehouseCapacity = 5
    receive(
      ...[0, 1, 2, 3, 4].flatMap((id) => [
        { id: id + 1, cellIndex: id },
        { id: id + 11, cellIndex: id, bagType: warehouse },
      ]),
    )
    open(PANELTABTYPE.cangku)
    doubleTap(1)
    doubleTap(11)
    expect([client.sees('仓库空间不足', '背包空间不足').length, client.sent(BagMoveRequest)]).toEqual([2, []])
  })
})

describe('selling useless equipment', () => {
  const total = () => client.textOf('txtMoney')

  it('skips pieces that the player takes out of the offer or no longer has', () => {
    const piece = { templateId: SPEAR }
    receive(
      { id: 1, templateId: BEST_SPEAR, bagType: worn },
      { id: 2, ...piece },
      { id: 3, ...piece },
      { id: 4, ...piece },
    )
    receive({ id: 5, templateId: BEST_SPEAR, bagType: worn }, { id: 6, templateId: WINE })
    open()
    client.tapText('出 售')
    client.tick(5)
    const price = gameData.templates.itemTemplateList.getItem(SPEAR)?.sellPrice ?? 0
    expect(total()).toBe(String(3 * price))
    lose(4)
    client.tap(cellOf(2))
    expect([total(), cellOf(3) !== undefined]).toEqual([String(price), true])
    client.tapText('出 售')
    expect(client.sent(ItemSellRequest)).toEqual([{ needZhengLi: true, items: [{ id: 3, bagType: main, count: 1 }] }])
    expect(client.sees('批量出售')).toEqual([])
  })

  it('stays where the player has scrolled when a piece is taken out of the offer', () => {
    const pieces = Array.from({ length: 60 }, (_, i) => ({ id: 2 + i, templateId: SPEAR }))
    receive({ id: 1, templateId: BEST_SPEAR, bagType: worn }, ...pieces)
    open()
    client.tapText('出 售')
    const list = client.named('cellPanel__1') as ScrollContainer
    list.scrollBy(200)
    client.tick(5)
    client.tap(cellOf(40))
    expect(list.getOffset()).toBe(200)
  })

  it('asks before it sells precious pieces', () => {
    receive({ id: 1, templateId: BEST_SPEAR, bagType: worn }, { id: 2, templateId: BEST_SPEAR })
    open()
    client.tapText('出 售', '出 售', '取 消')
    expect(client.sent(ItemSellRequest)).toEqual([])
    client.tapText('出 售', '确 认')
    expect(client.sent(ItemSellRequest)).toMatchObject([{ items: [{ id: 2 }] }])
  })

  it('reports that nothing can be sold, and opens the settings', () => {
    open()
    client.tapText('出 售')
    expect(client.sees('暂无可出售的装备')).toHaveLength(1)
    client.tapText('出 售')
    expect([total(), client.sees('请先选择可出售的道具!').length, client.sent(ItemSellRequest)]).toEqual(['0', 1, []])
    client.tapText('自动出售')
    expect(client.sees('挂机设置')).toHaveLength(1)
  })
})

describe('a stack', () => {
  const ask = (mode: 0 | 1 | 2, onChosen?: () => void) => {
    const item = gameData.bagInfo.getItemAt(1)
    if (item) app.eventBus.announce(EVENTTYPE.common_itemDragPanel, [item, mode, onChosen])
    client.seconds(0.5)
  }
  beforeEach(() => receive({ id: 1, count: 10 }))

  it('is split or used in the chosen amount', () => {
    ask(0)
    client.tapNamed('btnSub')
    client.tapText('确 定')
    ask(1)
    client.tapText('确 定')
    ask(1)
    client.tapText('取 消')
    expect(client.sent(StackSplitRequest)).toEqual([{ itemId: 1, bagType: main, count: 8 }])
    expect(client.sent(ItemUseRequest)).toEqual([{ itemId: 1, bagType: main, count: 10 }])
  })

  it('is split or used in a smaller amount if it shrinks meanwhile', () => {
    ask(0)
    receive({ id: 1, count: 4 })
    client.tapText('确 定')
    ask(1)
    client.tapNamed('btnSub')
    receive({ id: 1, count: 2 })
    client.tapText('确 定')
    expect(client.sent(StackSplitRequest)).toMatchObject([{ count: 3 }])
    expect(client.sent(ItemUseRequest)).toMatchObject([{ count: 2 }])
    ask(0)
    receive({ id: 1, count: 1 })
    expect(client.sees('道具拆分')).toEqual([])
    // The tip of the item may still offer it.
    ask(0)
    expect(client.sees('道具拆分')).toEqual([])
  })

  it('is left alone if it is gone by then', () => {
    ask(0)
    lose(1)
    client.tapText('确 定')
    expect([client.sent(StackSplitRequest), client.sees('道具拆分')]).toEqual([[], []])
  })
})

describe('an opened box', () => {
  const openBox = (count: number, last = WINE) => {
    const items = Array.from({ length: count }, (_, i) =>
      row(IdentifiedItem, { id: 100 + i, templateId: i < count - 1 ? WINE : last, count: 2 }),
    )
    client.receive(BoxUseAnswer, { boxTemplateId: BOX, boxItemId: 1, contents: { type: 1, items, patterns: [] } })
    client.seconds(2)
  }
  const rewards = () => client.nodes.filter((node) => node instanceof ItemGrid && (node.getItemInfo()?.id ?? 0) >= 100)

  it('shows its content and opens the next box', () => {
    receive({ id: 1, templateId: BOX })
    openBox(9)
    expect(rewards()).toHaveLength(7)
    client.tapText('继续使用')
    expect(client.sent(ItemUseRequest)).toEqual([{ itemId: 1, bagType: main, count: 1 }])
    lose(1)
    openBox(2)
    expect([rewards().length, client.sees('0')]).toEqual([2, ['0']])
    client.tapText('确 定')
    expect([rewards(), client.sent(ItemUseRequest).length]).toEqual([[], 1])
  })

  it('shows the best items if there are too many', () => {
    openBox(9, BEST_SPEAR)
    expect([rewards().length, cellOf(108)]).toEqual([7, expect.anything()])
  })

  it('closes when the next box has left the bag', () => {
    receive({ id: 1, templateId: BOX, count: 2 })
    openBox(1)
    lose(1)
    client.tapText('继续使用')
    expect([rewards(), client.sent(ItemUseRequest)]).toEqual([[], []])
  })
})
