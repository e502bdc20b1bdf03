import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { app } from '../../core/app'
import { ChatRecord } from '../../data/chat/ChatRecord'
import { CHANNELTYPE } from '../../data/types/ChannelType'
import { ScrollContainer } from '../scroll/ScrollContainer'
import { ChatRow } from './ChatItemView'
import { ChatLineList } from './ChatLineList'

const HEIGHT = 400
const GAP = 10

let client: TestClient
let view: ScrollContainer
let list: ChatLineList
beforeEach(async () => {
  client = await TestClient.inGame()
  view = new ScrollContainer()
  view.initUI({ width: 480, height: HEIGHT })
  app.layerManager.hudLayer.addChild(view)
  list = new ChatLineList(view, { row: ChatRow.panel, left: 10, gap: GAP })
})

const line = (message: string) => new ChatRecord({ channel: CHANNELTYPE.system, message, isShowChannelIcon: false })
const add = (from: number, count: number) => {
  for (let i = 0; i < count; i++) list.add(line(`第${from + i}句`))
}
const drawn = () => list.children.length
const MAX = 40
const place = (text: string) => client.findText(text)?.toWorld().y

it('adds lines one by one, from the top down until they fill the view', () => {
  add(1, 3)
  client.tick(4)
  expect(drawn()).toBe(1)
  client.tick(8)
  expect(drawn()).toBe(3)
  const places = list.children.map((row) => HEIGHT - list.y - row.y)
  const [first = 0] = places
  expect(places).toEqual([first, 2 * first + GAP, 3 * first + 2 * GAP])
  add(4, 20)
  client.tick(80)
  expect((list.children.at(-1)?.y ?? 0) + list.y).toBe(GAP)
})

it('keeps only the last lines and skips those that would be removed at once', () => {
  add(1, 2000)
  client.tick(4 * MAX)
  expect(drawn()).toBe(MAX)
  const rowHeight = view.getInnerNode().height / MAX
  add(2001, 1)
  client.tick(4)
  expect([drawn(), view.getInnerNode().height]).toEqual([MAX, MAX * rowHeight])
  expect(client.sees('第1962句', '第2001句')).toEqual(['第2001句'])
  client.drag(view, 0, -MAX * rowHeight)
  expect(client.sees('第1961句', '第1962句', '第2001句')).toEqual(['第1962句'])
})

it('lines do not move while the list is locked', () => {
  add(1, 2)
  list.setLocked(true)
  client.tick(8)
  expect([drawn(), list.unreadCount]).toEqual([2, 0])
  add(3, 28)
  client.tick(200)
  const shown = drawn()
  expect([list.unreadCount, shown + list.unreadCount]).toEqual([30 - shown, 30])
  view.scrollBy(-100)
  const before = place(`第${shown - 5}句`)
  add(31, 20)
  client.tick(200)
  expect(drawn()).toBeGreaterThan(shown)
  expect(place(`第${shown - 5}句`)).toBe(before)
  list.setLocked(false)
  client.tick(200)
  expect([list.unreadCount, view.isScrolledToEnd(), client.sees('第50句').length]).toEqual([0, true, 1])
})
