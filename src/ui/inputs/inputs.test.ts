import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { ALERTTYPE } from '../../data/types/AlertType'
import { NxNode } from '../display/NxNode'
import { NxTextField } from '../text/NxTextField'
import { ComboBox } from './ComboBox'
import { DragNumTools } from './DragNumTools'
import { HelpViewII } from './HelpViewII'
import { InputLabelController } from './InputLabelController'
import { InputLabelControllerII } from './InputLabelControllerII'
import { SlideButtonItem } from './SlideButtonItem'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.start()
})

describe('A number on a bar', () => {
  const WIDTH = 264
  /** Drags from one point of the bar to another. */
  function drag(from: number, to: number) {
    const spot = client.show(new NxNode(), 400 + from, 400)
    client.drag(spot, to - from, 0)
    spot.dispose()
  }

  test.each<[range: Parameters<DragNumTools['setData']>[0], from: number, to: number, value: number]>([
    [{ total: 10, start: 1 }, 18, 78, 4],
    // Close to the end counts as the end.
    [{ total: 10, start: 1 }, 18, WIDTH - 10, 10],
    [{ total: 10, start: 1 }, 18, -200, 1],
    [{ total: 10, start: 1 }, 18, 900, 10],
    [{ total: 10, highest: 6, start: 1 }, 18, 900, 6],
    [{ total: 100, lowest: 0 }, WIDTH - 18, 0, 0],
    [{ total: 100, start: 500 }, WIDTH - 18, WIDTH, 100],
    [{ total: 0, lowest: 0 }, 18, 100, 0],
  ])('%j follows the finger from %i to %i', (range, from, to, value) => {
    const tool = client.show(new DragNumTools())
    const chosen = vi.fn()
    tool.bindCallback(chosen)
    tool.setData(range)
    drag(from, to)
    expect([tool.getNum(), chosen.mock.calls]).toEqual([value, [[value]]])
  })

  test('jumps to where the bar is tapped', () => {
    const tool = client.show(new DragNumTools({ showButtons: false, width: 456 }))
    tool.setData({ total: 100, lowest: 0, start: 0 })
    client.tap(client.show(new NxNode(), 400 + 228, 400))
    expect([tool.getNum(), client.texts.join('')]).toEqual([50, ''])
  })

  test('changes by one with a tap on plus or minus, and faster the longer the button is held', () => {
    const tool = client.show(new DragNumTools({ asLevel: true }))
    tool.setData({ total: 700, start: 370 })
    const plus = client.show(new NxNode(), 400 + WIDTH + 32, 400)
    client.tap(plus)
    expect([tool.getNum(), client.texts]).toEqual([371, ['巅峰1']])
    const minus = client.show(new NxNode(), 400 - 32, 400)
    for (const button of [minus, plus]) client.tap(button)
    client.press(plus.x, plus.y)
    client.seconds(0.4)
    expect(tool.getNum()).toBe(371)
    client.seconds(0.6)
    expect(Math.abs(tool.getNum() - 402)).toBeLessThan(3)
    client.seconds(5)
    expect(tool.getNum()).toBe(700)
    client.lift()
    client.press(minus.x, minus.y)
    client.seconds(1)
    expect(tool.getNum()).toBeLessThan(700)
  })
})

describe('A combo box', () => {
  test('offers its texts until one is chosen', () => {
    const box = client.show(new ComboBox(['全部', '长枪手', '弓箭手']))
    const chosen = vi.fn()
    box.setCallback(chosen)
    expect(client.texts).toEqual(['全部'])
    client.tap(box)
    expect(client.texts).toEqual(['全部', '全部', '长枪手', '弓箭手'])
    client.tapText('弓箭手')
    expect([client.texts, chosen.mock.calls]).toEqual([['弓箭手'], [[2]]])
  })

  test('closes with a tap on itself or beside it, and passes on a tap beside it', () => {
    const box = client.show(new ComboBox(['全部', '长枪手']))
    const beside = client.show(new NxNode(), 900, 500)
    beside.setContentSize(50, 50)
    const tapped = vi.fn()
    beside.addListener(beside, tapped)
    for (const place of [box, beside]) {
      client.tap(box)
      expect(client.texts).toHaveLength(3)
      client.tap(place)
      expect(client.texts).toHaveLength(1)
      client.seconds(1)
    }
    expect(tapped).toHaveBeenCalledOnce()
    client.tap(box)
    box.dispose()
    expect(app.layerManager.panelLayer.children).toHaveLength(0)
  })
})

test('a switch reports its new state when the knob has arrived', () => {
  const button = client.show(new SlideButtonItem(true))
  const changed = vi.fn()
  button.bindCallback(changed)
  client.tap(button)
  client.tap(button)
  expect([button.getSelectState(), changed.mock.calls]).toEqual([false, []])
  client.tick(4)
  expect(changed.mock.calls).toEqual([[false]])
  client.tap(button)
  expect(button.getSelectState()).toBe(true)
})

test('a tap on the help icon shows the explanation and its title', () => {
  const help = client.show(new HelpViewII('旧规则'))
  help.setContent('新规则')
  client.tap(help)
  expect(client.texts).toEqual(expect.arrayContaining(['玩法介绍', '确 认']))
})

describe('A text field', () => {
  const area = { x: 10, y: 30, width: 120, height: 40 }
  const fieldIn = (node: NxNode) => node.children.find((child) => child instanceof NxTextField)
  const box = () => {
    const container = client.show(new NxNode())
    container.setContentSize(200, 60)
    return container
  }

  test('moves to the top of the screen while the player types', () => {
    const container = box()
    const input = new InputLabelController(container, area, { maxLength: 5 })
    const begun = vi.fn()
    const ended = vi.fn()
    input.bindCallback(begun, ended)
    const { textInput } = client.platform
    for (const text of ['张三', '丰的徒弟']) {
      client.tap(fieldIn(container) as NxNode)
      expect(textInput.area?.y).toBeGreaterThan(650)
      textInput.type(text)
      textInput.close()
    }
    expect([input.getString(), begun.mock.calls.length, ended.mock.calls.length]).toEqual(['张三丰的徒', 2, 2])
    expect(fieldIn(container)).toMatchObject(area)
    expect(app.layerManager.topLayer.children).toHaveLength(0)

    client.tap(fieldIn(container) as NxNode)
    input.dispose()
    expect([textInput.entry, app.layerManager.topLayer.children]).toEqual([undefined, []])
  })

  test('stays in its box if there is a real keyboard', async () => {
    client.dispose()
    client = await TestClient.start({ settings: { isWin: true } })
    const container = box()
    new InputLabelController(container, area)
    client.tap(fieldIn(container) as NxNode)
    expect(client.platform.textInput.area).toEqual({ x: 410, y: 410, width: 120, height: 40 })
  })

  test('takes no more text once a dialog covers it', async () => {
    client.dispose()
    client = await TestClient.start({ settings: { isWin: true } })
    const container = client.show(new NxNode(), 600, 350)
    new InputLabelController(container, area)
    client.tap(fieldIn(container) as NxNode)
    client.tick()
    expect(client.platform.textInput.entry).toBeDefined()
    gameData.getAlert().show(ALERTTYPE.notice, '断开连接')
    client.tick()
    expect(client.platform.textInput.entry).toBeUndefined()
  })

  test('uses the keyboard of the shell if that has one', () => {
    const answers: ((text: string) => void)[] = []
    const shell = {
      isSupportKeyboard: () => true,
      showKeyboard: (_text: string, answer: (text: string) => void) => answers.push(answer),
      hideKeyBoard: vi.fn(),
    }
    Object.assign(client.platform.shell, shell)
    const container = box()
    const input = new InputLabelController(container, area, { maxLength: 5 })
    client.tap(container)
    answers[0]?.('张三丰的徒弟')
    expect(input.getString()).toBe('张三丰的徒')
    client.tap(container)
    input.dispose()
    answers[1]?.('李四')
    client.tap(container)
    expect([input.getString(), answers.length, shell.hideKeyBoard.mock.calls.length]).toEqual(['张三丰的徒', 2, 1])
  })

  test.each([
    ['短', false, 0, 10],
    ['比这个框长得多的一段文字', false, 1, 130],
    ['比这个框长得多的一段文字', true, 1, 130],
  ])('for longer texts shows their end: %s (real keyboard: %s)', async (text, isWin, anchor, x) => {
    client.dispose()
    client = await TestClient.start({ settings: { isWin } })
    const container = box()
    const input = new InputLabelControllerII(container, area, { maxLength: 100 })
    client.tap(fieldIn(container) as NxNode)
    client.platform.textInput.type(text)
    client.platform.textInput.close()
    expect(fieldIn(container)).toMatchObject({ anchorX: anchor, x })
    input.setString(`${text}比这个框长得多的一段文字`)
    expect(fieldIn(container)).toMatchObject({ anchorX: 1, x: 130 })
  })
})
