import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { FakeEffect } from '../../../test/FakeEffect'
import { app, gameData } from '../../core/app'
import { fill } from '../../data/tables/templateFile'
import { FIGURETYPE } from '../../data/types/FigureType'
import { ITEMGETTYPE } from '../../data/types/ItemGetType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { NxNode } from '../display/NxNode'
import { SheetIcon } from '../grids/SheetIcon'
import { ImageNumberLabel } from '../number/ImageNumberLabel'
import { FlyFigureEffect } from './FlyFigureEffect'
import { IconMoveUtil } from './IconMoveUtil'

const WINE = 5
const PLAIN = 6

let client: TestClient
const effects: FakeEffect[] = []

beforeEach(async () => {
  client = await TestClient.start()
  effects.length = 0
  app.effectFactory.registerMaker((id) => effects[effects.push(new FakeEffect(id)) - 1])
  fill(gameData.templates.itemTemplateList, [{ templateId: WINE, gainIcon: 1 }, { templateId: PLAIN }])
})

const flying = (): readonly NxNode[] => {
  const { hudLayer, topLayer } = app.layerManager
  return [...hudLayer.children, ...topLayer.children].filter(
    (node) => node instanceof SheetIcon || node instanceof ImageNumberLabel,
  )
}

describe('Gains', () => {
  test('of items fly one after the other into the top right corner', () => {
    for (const item of [WINE, PLAIN, WINE, 404, WINE]) app.gainEffectQueue.addGainItem(item, 0)
    client.tick(12)
    expect(flying()).toHaveLength(1)
    const [first] = flying()
    client.tick(18)
    expect(flying()).toHaveLength(3)
    while (flying().includes(first as NxNode)) {
      expect(first?.x).toBeLessThan(gameData.screenWidth - 111)
      client.tick()
    }
    client.seconds(2)
    expect(flying()).toHaveLength(0)
  })

  test('from the map stay below windows', () => {
    const { ItemGetOnScene, ItemGetOnShop } = ITEMGETTYPE
    for (const getType of [ItemGetOnScene, ItemGetOnShop]) app.gainEffectQueue.addGainItem(WINE, getType)
    app.gainEffectQueue.addGetExpEffect(1500, 0, false)
    client.tick(20)
    const { hudLayer, topLayer } = app.layerManager
    expect(flying().map((node) => node.getParent())).toEqual([hudLayer, hudLayer, topLayer])
  })

  test('of experience are visible while a window hides the map, except for those from monsters', () => {
    client.open(MODULETYPE.bag)
    const seen = [true, false].map((isFromMonster) => {
      app.gainEffectQueue.addGetExpEffect(1500, 0, isFromMonster)
      client.tick(12)
      return client.nodes.some((node) => node instanceof ImageNumberLabel && node.getString() === '+e1500')
    })
    expect(seen).toEqual([false, true])
  })

  test('with their own effect fly only after it', () => {
    app.gainEffectQueue.addGainItem(WINE, 53)
    client.seconds(2.9)
    const [icon] = flying()
    expect(icon?.x).toBe(-100)
    client.seconds(0.4)
    expect(icon?.x).toBeGreaterThan(0)
  })

  test('of experience are shown one by one, fifty at most', () => {
    const texts: string[] = []
    vi.spyOn(ImageNumberLabel.prototype, 'setString').mockImplementation((text) => void texts.push(String(text)))
    app.gainEffectQueue.addGetExpEffect(1500, 15000, true)
    for (let i = 0; i < 60; i++) app.gainEffectQueue.addGetExpEffect(i, 15000, false)
    client.tick(20)
    expect(texts).toEqual(['+e1500(+150.0%)', '+e0'])
    client.seconds(10)
    expect(texts).toHaveLength(50)
    expect(flying()).toHaveLength(0)
    vi.restoreAllMocks()
  })

  test('of one role are dropped when the role changes', () => {
    for (let i = 0; i < 3; i++) {
      app.gainEffectQueue.addGainItem(WINE, 0)
      app.gainEffectQueue.addGetExpEffect(1500, 15000, true)
    }
    new FlyFigureEffect(1, 50)
    client.tick(20)
    expect(flying()).not.toHaveLength(0)
    app.resetGameState()
    const known = effects.length
    client.seconds(2)
    expect([flying(), effects.length]).toEqual([[], known])
  })

  test.each([
    [0, 0],
    [100, 1190],
  ])('burst at the end of a bar that is %i percent full', (percent, x) => {
    new FlyFigureEffect(1, percent)
    client.tick(60)
    expect(effects).toMatchObject([{ id: FIGURETYPE.FLY_FIGURE_EFFECT }])
    client.tick(8)
    expect(effects[1]).toMatchObject({ id: FIGURETYPE.FLY_FIGURE_BURST, place: [x, 5] })
    client.seconds(1)
    expect(effects).toHaveLength(2)
  })
})

describe('Cells', () => {
  const util = () => app.gridEffectMoveUtil
  const newCells = (count: number) => Array.from({ length: count }, () => new NxNode())
  const shown = (cells: NxNode[]) => cells.map(({ visible }) => visible)

  test('appear one by one with a sparkle', () => {
    const cells = newCells(2)
    const ended = vi.fn()
    util().start(cells, { onEnd: ended })
    util().start([])
    expect(shown(cells)).toEqual([false, false])
    client.tick()
    expect([shown(cells), effects]).toMatchObject([[true, false], [{ place: [43, 43] }]])
    client.tick(10)
    expect([shown(cells), ended.mock.calls.length]).toEqual([[true, true], 0])
    client.tick(20)
    expect([effects.length, ended.mock.calls.length]).toEqual([2, 1])
  })

  test('of another window show those of the first one at once', () => {
    const old = newCells(3)
    const next = newCells(1)
    const ended = vi.fn()
    util().start(old, { onEnd: ended })
    client.tick()
    util().start(next)
    expect(ended).toHaveBeenCalledOnce()
    util().stop(old)
    client.seconds(1)
    expect([shown(old), shown(next)]).toEqual([[true, true, true], [true]])
  })
})

test('icons arrive and cells appear after the same time on slow devices', () => {
  const icon = new NxNode()
  const cell = new NxNode()
  const last = new NxNode()
  new IconMoveUtil(icon, { x: 640, y: 360 }, { x: 1000, y: 360 }).start()
  app.gridEffectMoveUtil.start([cell, last])
  client.tickSlowly(6)
  expect(last.visible).toBe(true)
  client.tickSlowly(17)
  expect(icon.x).toBe(1000)
})

test('an icon flies to its target in a straight line', () => {
  const icon = new NxNode()
  const flight = new IconMoveUtil(icon, { x: 640, y: 360 }, { x: 1000, y: 360 })
  const arrived = vi.fn()
  flight.setCallback(arrived)
  flight.start()
  client.tick(44)
  expect([icon.x, icon.y, arrived.mock.calls.length]).toEqual([992, 360, 0])
  client.tick()
  expect([icon.x, arrived.mock.calls.length]).toEqual([1000, 1])
})
