import { beforeEach, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app } from '../../core/app'
import { TouchDispatcher } from '../../platform/engine/TouchDispatcher'
import type { NxNode } from '../display/NxNode'
import { NxListView } from '../scroll/NxListView'
import { ChatFaceView } from './ChatFaceView'
import type { TextFieldEvent } from './NxTextField'

let client: TestClient
let finger: TouchDispatcher
beforeEach(async () => {
  client = await TestClient.start()
  finger = new TouchDispatcher(client.scene)
})

test('a rich text wraps at its width and knows its size at once', () => {
  const line = app.uiFactory.newRichLabel(400, '天[0xff0000]下[-]')
  expect([Math.round(line.getTextWidth()), line.getHeight()]).toEqual([44, 28])
  const label = app.uiFactory.newRichLabel(100, '[0xff0000]江湖[-]路远江湖路远')
  expect([Math.round(label.getTextWidth()), label.getHeight()]).toEqual([88, 56])
  label.setString('')
  expect(label.getString()).toBe('江湖路远江湖路远')
})

test('a text with too many faces shows the first hundred', () => {
  const label = client.show(app.uiFactory.newRichLabel(400, '#aa'.repeat(20_000)))
  expect(client.nodes.filter((node) => node instanceof ChatFaceView)).toHaveLength(100)
  expect(label.getHeight()).toBeLessThan(300)
})

test('a tap on a link runs its trigger, and a drag scrolls the list around it', () => {
  const doTriggers = vi.fn()
  Object.assign(app, { triggerDispatcher: { doTriggers } })
  const list = client.show(new NxListView(), 0, 0)
  list.initUI('vertical', { width: 400, height: 200 })
  const labels = Array.from({ length: 20 }, (_, i) => {
    const label = app.uiFactory.newRichLabel(400, `去找{3$103$0$村长$${i}$0$0$0}说话`)
    label.setNodeContentSize()
    list.pushItem(label)
    return label
  })
  client.tick()
  const { x, y } = (labels[2] as NxNode).toWorld(44 + 22, 14)
  finger.began(1, x, y)
  finger.ended(1, x, y)
  expect(doTriggers.mock.calls).toEqual([[[expect.objectContaining({ params: [2, 0, 0, 0], pos: { x, y } })]]])
  finger.began(1, x, y)
  finger.moved(1, x, y + 60)
  finger.ended(1, x, y + 60)
  expect(list.getOffset()).toBe(60)
  expect(doTriggers).toHaveBeenCalledOnce()
})

test('the field shows what the player types, up to its maximum length', () => {
  const events: TextFieldEvent[] = []
  const field = client.show(app.uiFactory.newNxTextField({ width: 300, height: 30 }, 5))
  field.setHandler(field, (_field, event) => events.push(event))
  const { textInput } = client.platform
  client.tap(field)
  expect(textInput.area).toEqual({ x: 400, y: 385, width: 300, height: 30 })
  textInput.type('张三丰的徒弟')
  textInput.erase()
  expect(field.getString()).toBe('张三丰的')
  textInput.close()
  expect(events).toEqual(['attach', 'insert', 'delete', 'detach'])
  expect(client.texts).toContain('张三丰的')

  client.tap(field)
  field.dispose()
  expect(textInput.entry).toBeUndefined()
})

test('a field with disabled touch never opens the keyboard', () => {
  const field = client.show(app.uiFactory.newNxTextField({ width: 300, height: 30 }, 5))
  field.setTouchEnabled(false)
  client.tap(field)
  expect(client.platform.textInput.entry).toBeUndefined()
})
