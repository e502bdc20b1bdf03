import { beforeEach, expect, test } from 'vitest'
import { TestClient } from '../../../test/client'
import { app } from '../../core/app'
import { TouchDispatcher } from '../../platform/engine/TouchDispatcher'
import { ClippingNode } from './ClippingNode'
import { NxNode } from './NxNode'
import { onQuietPress } from './onPress'
import { type TouchOptions, TouchPhase } from './TouchClickHelper'

let client: TestClient
let fingers: TouchDispatcher
let log: string[]
beforeEach(async () => {
  client = await TestClient.start()
  fingers = new TouchDispatcher(client.scene)
  log = []
})

/** Adds a touch area of 100 by 100 points in the lower left corner of the screen. */
function addArea(name: string, options: TouchOptions = {}, depth = 0, parent: NxNode = app.layerManager.topLayer) {
  const area = new NxNode()
  area.name = name
  area.setContentSize(100, 100)
  area.addListener(area, () => log.push(name), options)
  parent.addChild(area, depth)
  return area
}
function touch(fromX: number, toX = fromX, finger = 1) {
  fingers.began(finger, fromX, 50)
  fingers.moved(finger, toX, 50)
  fingers.ended(finger, toX, 50)
}

test.each<[what: string, options: TouchOptions, from: number, to: number, heard: string[]]>([
  ['a release inside is a click', {}, 10, 90, ['ended', 'click']],
  ['a release outside is no click', {}, 90, 101, ['cancelled']],
  ['with `moveLimit`, the end of a drag is no click', { moveLimit: true }, 10, 36, ['cancelled']],
  ['with `moveLimit`, a small movement is still a click', { moveLimit: true }, 10, 35, ['ended', 'click']],
])('%s', (_, options, from, to, expected) => {
  const onEnded = (_node: NxNode, phase: TouchPhase) => log.push(phase === TouchPhase.ended ? 'ended' : 'cancelled')
  addArea('click', { ...options, onEnded })
  touch(from, to)
  expect(log).toEqual(expected)
})

test.each([1, 0.5, -0.5])('a small button also takes taps close to its picture, at scale %d', (scale) => {
  const button = new NxNode()
  button.setContentSize(40 / Math.abs(scale), 40 / Math.abs(scale))
  button.setAnchorPoint(0.5, 0.5)
  button.setScale(scale)
  button.setPosition(50, 50)
  app.layerManager.topLayer.addChild(button)
  onQuietPress(button, () => log.push('press'))
  for (const x of [18, 20, 80, 82]) {
    touch(x)
    client.seconds(0.4)
  }
  expect(log).toEqual(['press', 'press'])
})

test('a release on the clipped part of a node is no click', () => {
  const window = new ClippingNode()
  window.setContentSize(100, 60)
  app.layerManager.topLayer.addChild(window)
  addArea('click', {}, 0, window)
  for (const y of [59, 61]) {
    fingers.began(1, 50, 50)
    fingers.ended(1, 50, y)
  }
  expect(log).toEqual(['click'])
})

test('two quick clicks are one double click, and a single click is delayed', () => {
  addArea('single', { onDoubleClick: () => log.push('double') })
  touch(50)
  touch(50)
  client.seconds(0.3)
  expect(log).toEqual(['double'])
  touch(50)
  expect(log).toEqual(['double'])
  client.seconds(0.3)
  expect(log).toEqual(['double', 'single'])
})

test('quick taps do not reach a node that the first tap has opened', () => {
  const row = addArea('row')
  row.addListener(row, () => {
    log.push('row')
    addArea('buy')
  })
  for (const x of [50, 55, 50]) touch(x)
  expect(log).toEqual(['row'])
  client.seconds(0.4)
  touch(50)
  expect(log).toEqual(['row', 'buy'])
})

test.each([
  ['hidden', (button: NxNode) => button.setVisible(false)],
  ['removed', (button: NxNode) => button.dispose()],
])('quick taps do not reach what takes the place of a button that the first tap has %s', (_, end) => {
  const panel = addArea('panel')
  const create = addArea('create', {}, 0, panel)
  const enter = addArea('enter', {}, 0, panel)
  enter.setVisible(false)
  touch(50)
  end(create)
  enter.setVisible(true)
  for (const x of [50, 55]) touch(x)
  expect(log).toEqual(['create'])
  client.seconds(0.4)
  touch(50)
  expect(log).toEqual(['create', 'enter'])
})

test('quick taps do not reach a button that reuses the tapped one', () => {
  const panel = addArea('panel')
  for (const name of ['create', 'enter']) {
    const button = panel.addChild(app.uiFactory.newNxButton())
    button.name = name
    button.setContentSize(100, 100)
    button.setAnchorPoint(0, 0)
    button.addListener(button, () => {
      log.push(name)
      button.dispose()
    })
    touch(50)
  }
  expect(log).toEqual(['create'])
})

test('a button that is created again after each tap takes quick taps', () => {
  const panel = addArea('panel')
  for (let taps = 0; taps < 3; taps++) {
    const button = addArea('raise', {}, 0, panel)
    touch(50)
    button.dispose()
  }
  expect(log).toEqual(['raise', 'raise', 'raise'])
})

test('a double tap on a switch does not switch it back', () => {
  addArea('switch', { ignoresSecondTap: true })
  for (const x of [50, 55]) touch(x)
  expect(log).toEqual(['switch'])
  client.seconds(0.4)
  touch(50)
  expect(log).toEqual(['switch', 'switch'])
})

test('a quick tap on the next button is no double tap, although a thumb may miss its first tap by as much', () => {
  for (const [name, x] of [
    ['first', 0],
    ['second', 100],
  ] as const)
    addArea(name, { ignoresSecondTap: true }).setPositionX(x)
  for (const x of [90, 50, 110]) touch(x)
  expect(log).toEqual(['first', 'second'])
})

test('quick taps on two rows both count, although the first one creates the list again', () => {
  const panel = addArea('panel')
  for (const x of [28, 86]) {
    const rows = ['lower', 'upper'].map((name, place) => {
      const row = addArea(name, { ignoresSecondTap: true }, 0, panel)
      row.setContentSize(56, 100)
      row.setPositionX(58 * place)
      return row
    })
    touch(x)
    for (const row of rows) row.dispose()
  }
  expect(log).toEqual(['lower', 'upper'])
})

test('a button that ignores second taps takes every other one of a player who keeps tapping', () => {
  addArea('delete', { ignoresSecondTap: true })
  for (let i = 0; i < 6; i++) {
    touch(50)
    client.seconds(0.25)
  }
  expect(log).toEqual(['delete', 'delete', 'delete'])
})

test('a page that is slow to open a node still recognises the quick tap after it', () => {
  const { clock } = client.platform
  const row = addArea('row')
  row.addListener(row, () => {
    clock.advance(1000)
    addArea('buy')
  })
  const touchedAt = clock.elapsed()
  touch(50)
  for (const [pause, expected] of [
    [100, []],
    [1400, ['buy']],
  ] as const) {
    fingers.began(1, 50, 50, touchedAt + pause)
    fingers.ended(1, 50, 50)
    expect(log).toEqual(expected)
  }
})

test('quick taps do not reach nodes below a popup that the first tap has closed', () => {
  addArea('below')
  const button = addArea('button')
  button.addListener(button, () => button.dispose())
  for (const x of [10, 80, 10]) touch(x)
  expect(log).toEqual([])
  touch(90)
  client.seconds(0.4)
  touch(10)
  expect(log).toEqual(['below', 'below'])
})

test('a player who keeps tapping soon reaches what the first tap has uncovered, but not what it has opened', () => {
  const keepTapping = () => {
    for (let i = 0; i < 3; i++) {
      touch(50)
      client.seconds(0.2)
    }
  }
  addArea('below')
  const tip = addArea('tip')
  tip.addListener(tip, () => tip.dispose())
  keepTapping()
  expect(log).toEqual(['below'])
  client.seconds(0.4)
  const question = addArea('question')
  question.addListener(question, () => {
    question.dispose()
    addArea('next question')
  })
  keepTapping()
  expect(log).toEqual(['below'])
})

test('a thumb that steers may lift and press again while another finger closes a popup', () => {
  addArea('stick')
  const button = addArea('button')
  button.setPositionX(200)
  button.addListener(button, () => button.dispose())
  fingers.began(1, 50, 50)
  touch(250, 250, 2)
  fingers.ended(1, 50, 50)
  touch(50)
  expect(log).toEqual(['stick', 'stick'])
})

test('the frontmost node takes the touch, and shares it if `swallow` is false', () => {
  const back = addArea('back')
  addArea('behind the back', {}, -1, back)
  const front = addArea('front', { swallow: false })
  touch(50)
  front.addListener(front, () => log.push('greedy'))
  client.seconds(1)
  touch(50)
  front.setVisible(false)
  back.setTouchEnabled(false)
  client.seconds(1)
  touch(50)
  expect(log).toEqual(['front', 'back', 'greedy', 'behind the back'])
})

test('a second finger cannot touch nodes below the one that the first finger holds', () => {
  const button = addArea('button')
  addArea('below', {}, -1)
  fingers.began(1, 10, 50)
  touch(50, 50, 2)
  expect(log).toEqual([])
  fingers.ended(1, 10, 50)
  button.addListener(button)
  client.seconds(1)
  touch(50, 50, 2)
  expect(log).toEqual(['button', 'below'])
})

test('a touch that the system cancels is no click and does not block the next one', () => {
  const onEnded = (_node: NxNode, phase: TouchPhase) => log.push(phase === TouchPhase.ended ? 'ended' : 'cancelled')
  addArea('click', { onEnded })
  fingers.began(1, 50, 50)
  fingers.cancelled(1)
  fingers.ended(1, 50, 50)
  touch(50, 50, 2)
  expect(log).toEqual(['cancelled', 'ended', 'click'])
})

test('a widget that is reused during a touch calls only its new owner', () => {
  const newButton = (name: string) => {
    const button = app.uiFactory.newNxButton()
    button.setFrame('btnNew/ui_btn2_1.png')
    button.addListener(button, () => log.push(name))
    app.layerManager.topLayer.addChild(button)
    return button
  }
  const old = newButton('old')
  fingers.began(1, 10, 10)
  old.dispose()
  const again = newButton('new')
  expect(again).toBe(old)
  fingers.ended(1, 10, 10)
  expect(log).toEqual([])
  client.tap(again)
  expect(log).toEqual(['new'])
})

test('a row that gets new handlers during a touch is still clicked, a removed one is not', () => {
  const row = addArea('before')
  fingers.began(1, 50, 50)
  row.addListener(row, () => log.push('after'))
  fingers.ended(1, 50, 50)
  fingers.began(1, 50, 50)
  row.removeFromParent()
  fingers.ended(1, 50, 50)
  expect(log).toEqual(['after'])
})
