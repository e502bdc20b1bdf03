import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { FakeEffect } from '../../../test/FakeEffect'
import { visibleNodes } from '../../../test/visibleNodes'
import { app, gameData } from '../../core/app'
import { FigureStyleInfo } from '../../data/player/FigureStyleInfo'
import { fill } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { PANEL_FIGURE } from '../../data/types/FigureType'
import { DisplayProxy } from '../display/DisplayProxy'
import { NxNode } from '../display/NxNode'
import { ImageNumberLabel } from '../number/ImageNumberLabel'
import { BlinkImageEffect } from './BlinkImageEffect'
import { FigureEffectView } from './FigureEffectView'
import { GetExpTip } from './GetExpTip'
import { MirrorEffectView } from './MirrorEffectView'
import { PeriodicActionPlayer } from './PeriodicActionPlayer'
import { newPanelFigure } from './panelFigure'
import { RotateImageEffect } from './RotateImageEffect'
import { ScrollTextureNode } from './ScrollTextureNode'
import { ShakeNodeEffect } from './ShakeNodeEffect'
import { TweenSequence } from './TweenSequence'
import { TweenKind, TweenStep } from './TweenStep'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.start()
})

/** Returns a value after each frame. */
function watch<T>(frames: number, value: () => T) {
  return Array.from({ length: frames }, () => {
    client.tick()
    return value()
  })
}

describe('Steps', () => {
  test('run one after the other and end at the exact values', () => {
    const node = new NxNode()
    const sequence = new TweenSequence()
    const calls: string[] = []
    sequence.startSequence()
    sequence.setViewData([
      new TweenStep(node, TweenKind.x, 4, 0, 10),
      new TweenStep(node, TweenKind.wait, 2, 0, 0),
      new TweenStep(node, TweenKind.scale, 0, 1, 2, { increment: 0.1, acceleration: 0.2 }),
    ])
    sequence.bindCallback(
      () => calls.push('all'),
      () => calls.push('step'),
    )
    sequence.startSequence()
    expect(watch(4, () => node.x)).toEqual([2.5, 5, 7.5, 10])
    client.tick(3)
    expect(watch(3, () => Number(node.scaleX.toFixed(3)))).toEqual([1.1, 1.4, 2])
    expect(calls).toEqual(['step', 'step', 'step', 'all'])
    client.tick(10)
    expect(calls).toHaveLength(4)
  })

  test('move a figure as well as a node', () => {
    const figure = new DisplayProxy()
    const sequence = new TweenSequence()
    sequence.addEntry(new TweenStep(figure, TweenKind.y, 40, 100, 20))
    sequence.addEntry(new TweenStep(figure, TweenKind.opacity, 2, 255, 0))
    sequence.startSequence()
    client.tick(42)
    expect([figure.getPosY(), figure.getOpacity()]).toEqual([20, 0])
  })
})

test('a gain disappears after the same time on slow devices', () => {
  new GetExpTip().show(100, 0, true)
  const isShown = () => client.nodes.some((node) => node instanceof ImageNumberLabel)
  const half = () => {
    client.tickSlowly(23)
    return isShown()
  }
  expect([half(), half()]).toEqual([true, false])
})

test('a shaken node swings three times and rests', () => {
  const node = new NxNode()
  const shake = new ShakeNodeEffect(node, 12)
  shake.start()
  const angles = watch(50, () => node.rotation)
  expect(angles.slice(11, 23)).toEqual([0, 3, 6, 9, 6, 3, 0, -3, -6, -9, -6, -3])
  expect(angles.filter((angle) => angle === 9)).toHaveLength(3)
  expect(angles.slice(-2)).toEqual([0, 0])
  shake.dispose()
})

test.each([
  [0, 5],
  [3, 2],
])('with a pause of %i frames, the special action is played %i times in nine frames', (pause, times) => {
  const figure = { playAction: vi.fn(), setCallback: vi.fn() }
  const player = new PeriodicActionPlayer(figure, 1, 7, pause)
  player.start()
  client.tick(9)
  player.dispose()
  expect(figure.playAction.mock.calls).toEqual(Array(times).fill([7]))
  figure.setCallback.mock.lastCall?.[0]()
  expect(figure.playAction).toHaveBeenLastCalledWith(1)
})

test('pictures blink and rotate until they are disposed of', () => {
  const blink = new BlinkImageEffect('effect/effect_10.png', 100)
  const wheel = new RotateImageEffect('effect/effect_10.png')
  expect(watch(6, () => blink.opacity)).toEqual([255, 155, 55, 0, 100, 200])
  client.tick(53)
  expect(Math.abs(wheel.rotation - 295)).toBeLessThanOrEqual(5)
  for (const effect of [blink, wheel]) effect.dispose()
  const { opacity, rotation } = { opacity: blink.opacity, rotation: wheel.rotation }
  client.tick(3)
  expect([blink.opacity, wheel.rotation]).toEqual([opacity, rotation])
})

test('a pattern moves at its speed and starts again after its width', () => {
  const node = new ScrollTextureNode(['a.png', 'b.png'], 100, { x: 0.5, y: 0 })
  client.seconds(1)
  expect(node.offset).toEqual({ x: expect.closeTo(0.5), y: 0 })
  client.seconds(1.1)
  expect(node.offset.x).toBeLessThan(0.2)
  node.dispose()
})

describe('Figures in windows', () => {
  const figures: FakeEffect[] = []
  beforeEach(() => {
    figures.length = 0
    app.effectFactory.registerMaker((id) => figures[figures.push(new FakeEffect(id - PANEL_FIGURE)) - 1])
    const ids = [111001, 11, 12, 13, 14]
    const rows = ids.map((id) => ({ id: id + PANEL_FIGURE, panelScale: 0.8, panelOffsetX: 5, panelOffsetY: -9 }))
    fill(gameData.templates.figureTemplateList, rows)
    Object.assign(gameData.selfPlayerInfo, { career: 1 })
  })

  test('wear the parts of their style and clothes that are tried on', () => {
    const { style_Fashion, style_ShenBing, style_Cloak } = COMMONSTATICTYPE
    const looks = [11, 12, 13].map((figureId) => ({ templateId: figureId, figureId }))
    fill(gameData.templates.fashionTemplateList, looks)
    const style = new FigureStyleInfo({ roleId: 1, career: 1 })
    style.setStyleValues(
      new Map([
        [style_Cloak, 11],
        [style_Fashion, 12],
        [style_ShenBing, 13],
      ]),
    )
    const view = new FigureEffectView(style)
    expect(figures.map((figure) => [figure.id, figure.getDepth()])).toEqual([
      [111001, 1],
      [11, 2],
      [12, 3],
      [13, 4],
    ])
    expect(figures[2]?.getScaleX()).toBe(0.8)
    // The three other parts stay hidden until the body is loaded.
    const seen = () => [...visibleNodes(view)].length
    const alone = seen()
    figures[2]?.loaded?.()
    expect(seen()).toBeGreaterThan(alone + 3)
    view.createClothEffect(14)
    expect(figures[2]?.dispose).toHaveBeenCalledOnce()
    expect(figures[4]).toMatchObject({ id: 14 })
    view.createClothEffect()
    fill(gameData.templates.titleTemplateList, [{ id: 3, res: '1000011', displayKind: 2 }])
    view.setTitle(3)
    view.setTitle(3)
    expect(figures.slice(5)).toMatchObject([{ id: 11 }])
    view.dispose()
    for (const figure of figures) expect(figure.dispose).toHaveBeenCalledOnce()
  })

  test.each([
    [{}, PANEL_FIGURE],
    [{ large: true }, 2 * PANEL_FIGURE],
    [{ plain: true }, 0],
  ])('use the right model: %j', (options, model) => {
    fill(gameData.templates.figureTemplateList, [
      { id: 11 + model, panelScale: 0.5, panelOffsetX: 5, panelOffsetY: -9 },
    ])
    const stand = new NxNode()
    const figure = newPanelFigure(11, stand, options)
    expect(figures).toMatchObject([{ id: 11 + model - PANEL_FIGURE, place: [5, -9] }])
    stand.dispose()
    expect(figure?.dispose).toHaveBeenCalledOnce()
  })

  test('are completed by a mirrored half if only one half is drawn', () => {
    const view = new MirrorEffectView(11, new NxNode(), { scale: 2 })
    view.move(100, 50)
    const look = (figure: FakeEffect) => [...figure.place, figure.getScaleX(), figure.getScaleY()]
    expect(figures.map(look)).toEqual([
      [93, 41, 1.6, 1.6],
      [107, 41, -1.6, 1.6],
    ])
    expect(figures[1]?.playAction).not.toHaveBeenCalled()
    figures[0]?.loaded?.()
    expect(figures[1]?.playAction).toHaveBeenCalledOnce()
  })
})
