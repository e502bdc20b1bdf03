import { beforeEach, expect, test } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { Picture } from '../../platform/engine/Picture'
import { TouchDispatcher } from '../../platform/engine/TouchDispatcher'
import { NxNode } from '../display/NxNode'
import { NxCategoryItem } from './NxCategoryItem'
import { NxCategoryList } from './NxCategoryList'
import { NxListView } from './NxListView'
import { NxTileList } from './NxTileList'
import { PageScrollInertia } from './PageScrollInertia'
import { ScrollContainer, type ScrollDirection } from './ScrollContainer'
import { scrollToRow } from './scrollToRow'

let client: TestClient
let finger: TouchDispatcher
let clicks: number[]
beforeEach(async () => {
  client = await TestClient.start()
  finger = new TouchDispatcher(client.scene)
  clicks = []
})

function newRow(index: number, width = 300, height = 90) {
  const row = new NxNode()
  row.setContentSize(width, height)
  row.addListener(row, () => clicks.push(index))
  return row
}
/** Opens a list with twenty rows, of which a bit more than three are visible. */
function openList(direction: ScrollDirection = 'vertical') {
  const list = new NxListView()
  app.layerManager.topLayer.addChild(list)
  list.initUI(direction, { width: 300, height: 300 })
  list.setItemSpacing(10)
  for (let i = 0; i < 20; i++) list.pushItem(direction === 'vertical' ? newRow(i) : newRow(i, 90))
  client.tick()
  return list
}

test('a short touch clicks the row, a longer one only scrolls the list', () => {
  const list = openList()
  client.drag(list, 0, 5)
  expect([list.getOffset(), clicks.splice(0)]).toEqual([0, [1]])
  client.drag(list, 0, 10)
  expect(clicks).toEqual([1])
  client.drag(list, 0, 100)
  expect(clicks).toEqual([1])
  expect(list.getOffset()).toBeGreaterThanOrEqual(110)
})

test('the list follows the finger, rolls on when thrown, and stops at the next touch without a click', () => {
  const list = openList()
  finger.began(1, 150, 50)
  finger.moved(1, 150, 200)
  expect(list.getOffset()).toBe(150)
  finger.ended(1, 150, 200)

  client.drag(list, 0, 140, 5)
  const thrown = list.getOffset()
  client.tick(5)
  expect(list.getOffset()).toBeGreaterThan(thrown + 50)
  finger.began(1, 150, 150)
  const stopped = list.getOffset()
  client.tick(20)
  finger.ended(1, 150, 150)
  expect(list.getOffset()).toBe(stopped)
  expect(clicks).toEqual([])
})

test('a thrown list also stops if the touched row has already left the view', () => {
  const { list } = openTiles(60)
  client.tick(5)
  client.press(150, 20)
  for (let y = 60; y <= 280; y += 40) {
    client.move({ x: 150, y })
    client.tick()
  }
  client.lift({ x: 150, y: 280 })
  client.tick(8)
  client.press(150, 280)
  const stopped = list.getOffset()
  client.tick(20)
  expect(list.getOffset()).toBe(stopped)
})

test('the wheel scrolls the list under the mouse, but not through a window that covers it', () => {
  const list = openList()
  finger.wheeled(150, 150, 100)
  expect([list.getOffset(), clicks]).toEqual([100, []])
  finger.wheeled(150, 150, -300)
  finger.wheeled(450, 150, 100)
  expect(list.getOffset()).toBe(0)
  const cover = newRow(0, 600, 600)
  app.layerManager.topLayer.addChild(cover)
  finger.wheeled(150, 150, 100)
  expect(list.getOffset()).toBe(0)
})

test('a list that is refilled from its start does not roll on', () => {
  const list = openList()
  client.drag(list, 0, 140, 5)
  list.removeAllItems()
  for (let i = 0; i < 20; i++) list.pushItem(newRow(i))
  list.updateLayout()
  const { list: tiles } = openTiles(60)
  client.drag(tiles, 0, 140, 5)
  tiles.setFormat(3, 60, { width: 90, height: 90 }, 10, 10, true)
  client.tick(20)
  expect([list.getOffset(), tiles.getOffset()]).toEqual([0, 0])
})

test('a thrown list stops after a while, and a disabled one does not move', () => {
  const list = openList()
  client.drag(list, 0, 60, 5)
  client.seconds(3)
  expect(list.stopRolling()).toBe(false)
  const offset = list.getOffset()
  list.setTouchEnabled(false)
  client.drag(list, 0, 100)
  expect(list.getOffset()).toBe(offset)
})

test('content at the start of a view stays there when the view changes its size', () => {
  const window = new ScrollContainer()
  window.initUI({ width: 300, height: 300 })
  window.setInnerSize({ width: 300, height: 1000 })
  window.scrollToPercent(50)
  window.setViewSize({ width: 300, height: 200 })
  expect(window.getOffset()).toBe(350)
})

test('a finger that rests before it is lifted does not throw the list', () => {
  const list = openList()
  finger.began(1, 150, 50)
  for (let y = 60; y <= 200; y += 20) {
    finger.moved(1, 150, y)
    client.tick()
  }
  client.tick(10)
  const before = list.getOffset()
  finger.ended(1, 150, 200)
  client.tick(30)
  expect(list.getOffset()).toBe(before)
})

test('content stays within its ends, and short content at the start', () => {
  const list = openList()
  client.drag(list, 0, -120)
  expect(list.getOffset()).toBe(0)
  for (let i = 0; i < 20; i++) client.drag(list, 0, 140, 3)
  client.seconds(3)
  expect([list.isScrolledToEnd(), list.stopRolling()]).toEqual([true, false])
  list.removeAllItems()
  list.pushItem(newRow(99))
  client.tick()
  client.drag(list, 0, 120)
  expect(list.getItem(0)?.toWorld()).toEqual({ x: 0, y: 210 })
})

test('rows far out of view are not drawn', () => {
  const list = new NxListView()
  list.initUI({ width: 300, height: 300 })
  list.setItemSpacing(10)
  const pictures = Array.from({ length: 20 }, () => new Picture())
  for (const picture of pictures) {
    const row = new NxNode(undefined, picture)
    row.setContentSize(300, 90)
    list.pushItem(row)
  }
  const drawn = () => pictures.flatMap(({ culled }, index) => (culled ? [] : [index]))
  client.tick()
  expect(drawn()).toEqual([0, 1, 2, 3])
  list.scrollBy(900)
  expect(drawn()).toEqual([8, 9, 10, 11, 12])
})

test('disposing of a list also disposes of its rows out of view', () => {
  const list = openList()
  const { list: tiles } = openTiles(60)
  client.tick(5)
  const rows = [...list.getItems(), ...tiles.getItems()]
  tiles.scrollToPercent(100)
  client.tick(5)
  list.removeItem(3)
  expect(rows.map(({ released }) => released).indexOf(true)).toBe(3)
  for (const view of [list, tiles]) view.dispose()
  expect(rows.every(({ released }) => released)).toBe(true)
})

test('a list that closes under a moving finger creates no more cells', () => {
  const { list: tiles } = openTiles(60)
  client.tick(5)
  const count = tiles.getItems().length
  finger.began(1, 150, 50)
  finger.moved(1, 150, 70)
  tiles.dispose()
  finger.moved(1, 150, 300)
  client.tick(5)
  expect(tiles.getItems()).toHaveLength(count)
})

test('adding rows does not move those in view', () => {
  const list = openList()
  list.scrollToPercent(50)
  const row = list.getItem(9)
  const before = row?.toWorld()
  list.pushItem(newRow(20))
  client.tick()
  expect(row?.toWorld()).toEqual(before)
})

test.each([
  ['vertical', 1, 105],
  ['vertical', 2, 210],
  ['horizontal', 1, 105],
  ['horizontal', 2, 0],
] as const)('%s: an item is brought into view by mode %i', (direction, mode, place) => {
  const list = openList(direction)
  const item = list.getItem(10) as NxNode
  list.jumpToItem(item, mode)
  const { x, y } = item.toWorld()
  expect(direction === 'vertical' ? y : x).toBe(place)
})

test.each([
  [1, 5, 0],
  [5, 20, 422.5],
  [8, 20, 676],
  [4, 5, 1690],
])('row %i of %i is brought into view', (place, count, offset) => {
  const list = openList()
  scrollToRow(list, place, count)
  expect(list.getOffset()).toBeCloseTo(offset)
})

test('pages turn by a long drag or any movement of the wheel, and spring back after a short drag', () => {
  const list = openList('horizontal')
  const pages = new PageScrollInertia()
  pages.setPageSize(250)
  list.setScrollInertia(pages)
  const rest = (dx: number) => {
    client.drag(list, dx, 0)
    client.seconds(1)
    return list.getInnerNode().x
  }
  expect(rest(-120)).toBe(-250)
  expect(rest(-90)).toBe(-250)
  expect(rest(15)).toBe(-250)
  expect(rest(130)).toBeCloseTo(0)
  finger.wheeled(150, 150, 20)
  client.seconds(1)
  expect(list.getInnerNode().x).toBe(-250)
  pages.setStopPix(-9999)
  client.seconds(2)
  expect(list.getInnerNode().x).toBe(-1690)
})

function openTiles(count: number, ids = Array.from({ length: count }, (_, index) => index * 2)) {
  const made: number[] = []
  const tiles = new NxTileList()
  app.layerManager.topLayer.addChild(tiles)
  tiles.initUI({ width: 300, height: 300 })
  const list = tiles.setCallbacks(
    (index) => {
      made.push(index)
      return index === 4 ? undefined : newRow(index, 90)
    },
    (index) => ids[index] ?? -1,
    tiles,
  )
  list.setFormat(3, count, { width: 90, height: 90 }, 10, 10, true)
  return { list, made, ids }
}

test('creates only the cells in view, a few per frame, and keeps them', () => {
  const { list, made } = openTiles(10_000)
  client.tick()
  expect(made).toEqual([0, 1, 2, 3, 4, 5])
  client.tick(5)
  expect(made).toHaveLength(12)
  const first = list.getItemAt(0)
  list.scrollToPercent(100)
  client.tick(5)
  expect(first?.isOnScreen).toBe(false)
  expect(list.getInnerNode().children.length).toBeLessThan(16)
  expect(list.getItemByIndex(9_999)?.toWorld().y).toBe(10)
  list.jumpToTopEnd()
  client.tick(5)
  expect(list.getItemAt(0)).toBe(first)
  expect(first?.toWorld()).toEqual({ x: 0, y: 200 })
})

test('the other cells move up when one is removed', () => {
  const { list, ids } = openTiles(9)
  list.removeItemById(99)
  client.tick(5)
  const next = list.getItemAt(2)
  ids.shift()
  list.removeItemById(0)
  client.tick()
  expect(list.getItemCount()).toBe(8)
  expect(next?.toWorld()).toEqual({ x: 0, y: 200 })
})

test('a grid can have space before its first and after its last line', () => {
  const { list } = openTiles(9)
  list.setFormat(3, 9, { width: 90, height: 90 }, 10, 10, true, 20, 40)
  client.tick(5)
  expect(list.getItemAt(0)?.toWorld()).toEqual({ x: 0, y: 180 })
  expect(list.getInnerNode().height).toBe(370)
})

test('a cell that is reused elsewhere stays there', () => {
  const tiles = new NxTileList()
  app.layerManager.topLayer.addChild(tiles)
  tiles.initUI({ width: 300, height: 300 })
  const list = tiles.setCallbacks(
    () => app.uiFactory.newNxSprite(),
    (index) => index,
    tiles,
  )
  list.setFormat(1, 1, { width: 90, height: 90 })
  client.tick()
  const cell = list.getItemAt(0)
  list.removeItemById(0)
  const icon = app.uiFactory.newNxSprite()
  expect(icon).toBe(cell)
  app.layerManager.topLayer.addChild(icon)
  client.tick()
  expect(icon.getParent()).toBe(app.layerManager.topLayer)
})

class Row extends NxCategoryItem {
  open = false
  constructor(readonly data: string) {
    super()
    this.setContentSize(200, 50)
  }
  override setFolded(open: boolean) {
    this.open = open
  }
}

test('opening a category does not move the list, even if the rows do not fit', () => {
  const list = new NxCategoryList(200, 300, Row, Row, ['a', 'b'], [[], [...'123456789']])
  app.layerManager.topLayer.addChild(list)
  list.setSelect(1)
  expect(list.getMenus().map((menu) => (menu as Row).toWorld().y)).toEqual([250, 200])
})

test('one category is open at a time; its header folds it', () => {
  const items = [['a1', 'a2'], ['b1'], []]
  const list = new NxCategoryList(200, 300, Row, Row, ['a', 'b', 'c'], items)
  app.layerManager.topLayer.addChild(list)
  let events = 0
  list.addEventListener(gameData.eventTypes.UI_categoryList_select, () => events++, list)
  const [a, b, c] = list.getMenus() as [Row, Row, Row]

  list.setSelect(0, 1)
  expect(list.getSelectItem()?.data).toBe('a2')
  expect(b.toWorld().y).toBe(100)
  client.tap(b)
  expect([a.open, b.open, list.getSelectItem()?.data]).toEqual([false, true, 'b1'])
  client.tap(b)
  expect([b.open, c.toWorld().y]).toEqual([false, 150])
  client.tap(c)
  expect([list.getSelectItem(), c.getSelect()]).toEqual([undefined, true])
  client.tap(c)
  expect(events).toBe(4)

  list.setSelect(0)
  const item = list.getSelectItem() as Row
  client.tap(item)
  expect(events).toBe(5)
  list.setCanClickSelected(true)
  client.tap(item)
  expect(events).toBe(6)
})
