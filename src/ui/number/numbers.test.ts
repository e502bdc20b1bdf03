import { beforeEach, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { framesIn } from '../../../test/framesIn'
import { app, gameData } from '../../core/app'
import { NxNode } from '../display/NxNode'
import { ImageNumberLabel } from './ImageNumberLabel'
import { LevelBadge } from './LevelBadge'
import { NumberCountUpUtils } from './NumberCountUpUtils'
import { NumbersView } from './NumbersView'
import { RollIntRender } from './RollIntRender'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.start()
})

test.each([
  [7, '-5', 1],
  [6, '+5', 2],
  [103, 'b123', 4],
  [0, '2d03:10', 7],
])('style %i shows %s with this many pictures: %i', (style, text, pictures) => {
  const label = new ImageNumberLabel()
  label.setType(style)
  label.setNumber(text)
  expect(label.children).toHaveLength(pictures)
})

test('aligns the digits by the anchor and reuses their pictures', () => {
  const label = new ImageNumberLabel()
  label.setType(7)
  label.setNumber(1234)
  const [first] = label.children
  label.setNumber(56)
  expect(label.children).toHaveLength(2)
  expect(label.children[0]).toBe(first)
  const left = () => (first?.x ?? 0) - (first?.width ?? 0) / 2
  expect(left()).toBeCloseTo(-label.getTotalWidth() / 2)
  label.setAnchorPoint(0, 0.5)
  expect(left()).toBeCloseTo(0)
})

test('the same number in another style has other digits', () => {
  const label = new ImageNumberLabel()
  const digits = ['number/number7_5.png', 'number/number6_5.png']
  const shown = [7, 6].map((style) => {
    label.setType(style)
    label.setNumber(5)
    return framesIn(label, ...digits)
  })
  expect(shown.flat()).toEqual(digits)
})

test.each([
  [7, [0]],
  [12, [-6, 6]],
  [123, [-12, 0, 12]],
])('places the pictures of %i at a fixed distance', (value, places) => {
  const view = new NumbersView('number/number7_{0}.png', true)
  view.setNum(value, 12)
  expect(view.children.map(({ x }) => x)).toEqual(places)
})

test.each([
  ['role', 'sceneIconNew/ui_selfLevelBg.png', 'sceneIconNew/ui_selfLevelBg2.png', 104],
  ['monster', 'sceneIconNew/ui_monsterLevelBg.png', 'sceneIconNew/ui_monsterLevelBg.png', 96],
])('the level of a %s has its own badge', (kind, fine, plain, x) => {
  const container = new NxNode()
  const badge = new LevelBadge(container, 0, { isMonster: kind === 'monster' })
  badge.setLevel(60)
  badge.move(100, 50)
  expect(framesIn(container, fine)).toEqual([])
  badge.show()
  expect(framesIn(container, fine)).toEqual([fine])
  badge.setBg(false)
  expect(framesIn(container, plain)).toEqual([plain])
  expect(container.children[1]).toMatchObject({ x, y: 50 })
})

test('digits take a color at once, and new ones have it too', () => {
  const label = new ImageNumberLabel()
  label.setType(7)
  label.setNumber(1)
  label.setColor(0xff0000)
  label.setNumber(12)
  expect(label.children.map(({ color }) => color)).toEqual([0xff0000, 0xff0000])
})

test('a roll counts up to its target, rests there and then calls back, once', () => {
  gameData.serverTime.setServerTime(1_000_000)
  const label = app.uiFactory.newNxLabel()
  let ends = 0
  const roll = new RollIntRender(label, 1000, 0, () => ends++)
  roll.renderPlay()
  client.seconds(1)
  expect(Math.round(Number(label.getString()) / 100)).toBe(5)
  client.seconds(1.1)
  expect([label.getString(), ends]).toEqual(['1000', 0])
  client.seconds(0.6)
  expect(ends).toBe(1)
  roll.playTo(990)
  client.seconds(0.3)
  roll.dispose()
  expect([label.getString(), ends]).toEqual(['994', 1])
})

test('a number counts up in 0.6 seconds, and goes down at once', () => {
  const label = app.uiFactory.newNxLabel(20)
  const done = vi.fn()
  const counter = new NumberCountUpUtils(label, 90, done)
  counter.setValue(162)
  client.tick()
  expect(label.getString()).toBe('92')
  client.tick(4)
  expect([label.getString(), done.mock.calls.length]).toEqual(['100', 1])
  client.tick(40)
  expect([label.getString(), done.mock.calls.length]).toEqual(['162', 2])
  counter.setValue(5)
  expect([label.getString(), done.mock.calls.length]).toEqual(['5', 3])
})
