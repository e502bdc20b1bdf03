import { beforeEach, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { framesIn } from '../../../test/framesIn'
import { app } from '../../core/app'
import { BarSliderKnob } from '../effects/BarSliderKnob'
import { NxCheckBox } from './NxCheckBox'
import { NxDrawNode } from './NxDrawNode'
import { NxNode } from './NxNode'
import { onPress } from './onPress'
import { setNxBtnEnabled, setNxBtnEnabled2 } from './setNxBtnEnabled'
import { UITabButtonII } from './UITabButtonII'

const RED_DOT = 'flagNew/ui_flagImg1.png'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.start()
})

test('a tap on the text of a check box ticks it, and another tap unticks it', () => {
  const box = client.show(new NxCheckBox())
  const states: boolean[] = []
  box.setString('今日不再提示')
  box.setHandler(states, () => states.push(box.getSelectState()))
  client.tapText('今日不再提示', '今日不再提示')
  expect(states).toEqual([true, false])
  expect(framesIn(box, 'btnNew/ui_checkBox1.png', 'btnNew/ui_checkBox2.png')).toEqual(['btnNew/ui_checkBox1.png'])
})

test('a disabled button cannot be pressed, and gets its old look back when it is enabled', () => {
  const own = 'btnNew/ui_btn2_2.png'
  for (const enable of [setNxBtnEnabled, setNxBtnEnabled2]) {
    const button = client.show(app.uiFactory.newNxImageButton())
    const pressed = vi.fn()
    button.setFrame(own)
    enable(button, false)
    onPress(button, pressed)
    client.tap(button)
    expect(framesIn(button, own)).toEqual([])
    for (const isEnabled of [false, true]) enable(button, isEnabled)
    client.tap(button)
    expect([pressed.mock.calls.length, framesIn(button, own)]).toEqual([1, [own]])
    button.dispose()
  }
})

test.each([
  [true, 1],
  [3, 1],
  [0, 0],
  [false, 0],
])('the count %s on a button or a tab shows this many red dots: %i', (value, dots) => {
  const button = client.show(app.uiFactory.newNxImageButton())
  const tab = client.show(new UITabButtonII())
  for (const count of [1, value]) {
    button.setRedDot(count)
    tab.updatePaoPaoNum(Number(count))
  }
  expect([framesIn(button, RED_DOT).length, framesIn(tab, RED_DOT).length]).toEqual([dots, dots])
})

test('texts of any length stay within the maximum width', () => {
  const label = client.show(app.uiFactory.newNxLabel())
  label.setString('云中鹤')
  const { width } = label
  label.setMaxWidth(width)
  for (const name of ['云中鹤云', '云中鹤'.repeat(9), '99999999999999999999', '云中鹤']) {
    label.setString(name)
    const shown = label.width * label.scaleX
    expect([label.getString(), shown <= width + 0.01, label.scaleX > 0.69]).toEqual([name, true, true])
  }
  expect(label.scaleX).toBe(1)
})

test('the selected tab looks different', () => {
  const frames = ['btnNew/ui_tab1_0.png', 'btnNew/ui_tab1_1.png']
  const tab = new UITabButtonII()
  for (const isSelected of [true, false]) {
    tab.setSelectState(isSelected)
    expect(framesIn(tab, ...frames)).toEqual([frames[Number(isSelected)]])
  }
})

test('a button grows while it is pressed, and a small one can also be hit beside its edge', () => {
  const pressed = vi.fn()
  const button = client.show(app.uiFactory.newNxButton())
  button.setFrame('btnNew/ui_closeBtn.png')
  onPress(button, pressed)
  const corner = button.toWorld()
  const beside = new NxNode()
  beside.setPosition(corner.x - 6, corner.y - 6)
  client.press(corner.x + 9, corner.y + 9)
  expect(button.scaleX).toBe(1.1)
  client.drag(button, 0, 0, 1)
  expect([button.scaleX, pressed.mock.calls.length]).toEqual([1, 1])
  client.tap(beside)
  expect(pressed).toHaveBeenCalledTimes(2)
})

test.each([
  [-5, 0],
  [25, 50],
  [300, 200],
])('a bar of 200 points at %i percent is %i long, with its knob at the end', (percent, length) => {
  const container = new NxNode()
  const bar = app.uiFactory.newSpriteProgressBar('barNew/ui_expBar2.png', 200)
  const loading = app.uiFactory.newLoadingBar('barNew/ui_expBar2.png')
  bar.setPosition(30, 0)
  new BarSliderKnob(container, bar).setPercent(percent)
  loading.setPercent(percent)
  expect(bar.width * bar.scaleX).toBeCloseTo(length)
  expect(container.children[0]?.x).toBe(30 + length)
  expect(loading.getPercent()).toBe(length / 2)
})

test('rectangles and lines reach from corner to corner', () => {
  const drawing = new NxDrawNode()
  drawing.drawRect({ x: 50, y: 10 }, { x: 20, y: 40 }, 0xff0000)
  drawing.drawSegment({ x: 0, y: 0 }, { x: 30, y: 40 }, 0, 0x00ff00)
  const [area, line] = drawing.children
  const corners = [area?.toWorld(), area?.toWorld(30, 30), line?.toWorld(), line?.toWorld(50, 0)]
  const places = corners.map((point) => [Math.round(point?.x ?? 0), Math.round(point?.y ?? 0)])
  expect(places.flat()).toEqual([20, 10, 50, 40, 0, 0, 30, 40])
})
