import { beforeEach, describe, expect, test, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { framesIn } from '../../../test/framesIn'
import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { LoadingBar } from '../display/LoadingBar'
import type { NxLabel } from '../display/NxLabel'
import type { NxNode } from '../display/NxNode'
import { ImageNumberLabel } from '../number/ImageNumberLabel'
import { legibleColor } from '../text/legibleColor'
import { BattlePowerView } from './BattlePowerView'
import { CountDownTools } from './CountDownTools'
import { CaptionMode } from './caption'
import { ExpShowView } from './ExpShowView'
import { MoneyView, Purse } from './MoneyView'
import { ProgressBarView } from './ProgressBarView'
import { SlideProgressBar } from './SlideProgressBar'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.start()
})

const number = () => numbersIn(app.scene)[0]
const numbersIn = (node: { children: readonly unknown[] }): string[] =>
  node.children.flatMap((child) =>
    child instanceof ImageNumberLabel ? [child.getString()] : numbersIn(child as NxNode),
  )

describe('A bar', () => {
  test.each([
    ['percent', 37, 100, '37%'],
    ['value', 499, 500, '499'],
    ['valueAndMaximum', 29, 100, '29/100'],
    ['percent', 700, 100, '100%'],
    ['percent', 5, 0, '0%'],
  ] as const)('with the caption %s shows %i of %i as %s', (mode, value, maximum, text) => {
    client.show(new ProgressBarView(230, { caption: CaptionMode[mode] })).setNumber(value, maximum)
    expect(client.texts).toEqual([text])
  })

  test('shows the current number on its way and the exact value near the end', () => {
    const bar = client.show(new ProgressBarView(230, { caption: CaptionMode.valueAndMaximum }))
    bar.setNumber(300, 500)
    const read = [50, 59].map((percent) => {
      bar.setProgressPercent(percent)
      return client.texts[0]
    })
    expect(read).toEqual(['250/500', '300/500'])
  })

  test.each([
    [0, '', 18],
    [50, '5', 95],
    [100, '10', 172],
  ])('keeps thumb and bubble between its ends at %i percent', (percent, text, x) => {
    const bar = client.show(new SlideProgressBar(190, { knob: false }))
    bar.setPercent(percent)
    bar.setSlideCount(text)
    expect(bar.drawnChildren.find(({ touch }) => touch)?.x).toBe(x)
    expect(framesIn(bar, 'boardNew/ui_board52.png')).toHaveLength(text ? 1 : 0)
  })

  test('runs past its end and calls back when it has arrived', () => {
    const bar = client.show(new ProgressBarView(230, { caption: CaptionMode.percent }))
    const arrived = vi.fn()
    bar.setPercent(80)
    bar.tweenToPercent(30, 0, arrived)
    expect([client.texts, arrived.mock.calls.length]).toEqual([['80%'], 1])
    bar.tweenToPercent(30, 1, arrived)
    client.tick(49)
    expect([client.texts, bar.getPercent(), arrived.mock.calls.length]).toEqual([['29%'], 30, 1])
    client.tick()
    expect([bar.getPercent(), arrived.mock.calls.length]).toEqual([30, 2])
  })

  test('drops the callback of a run that a new value cancels', () => {
    const bar = new ProgressBarView(230)
    const arrived = vi.fn()
    bar.tweenToPercent(90, 0, arrived)
    bar.setPercent(10)
    client.seconds(2)
    expect([bar.getPercent(), arrived.mock.calls.length]).toEqual([10, 0])
  })

  test.each([
    [57, 30],
    [-500, 0],
    [500, 100],
  ])('follows a finger over %i points to %i percent', (way, percent) => {
    const bar = client.show(new SlideProgressBar(190, { knob: false }))
    const slid = vi.fn()
    bar.setSlideCallBack(slid)
    bar.setPercent(0)
    const thumb = bar.drawnChildren.find(({ touch }) => touch)
    if (thumb) client.drag(thumb, way - thumb.x, 0)
    expect(slid.mock.lastCall?.[0]).toBeCloseTo(percent)
    expect(bar.getPercent()).toBe(percent)
  })
})

describe('An experience bar', () => {
  const shown = (bar: ExpShowView) => bar.children.find((part) => part instanceof LoadingBar)?.getPercent()

  test.each([
    [1200, 5000, '1200/5000', 24],
    [120, 100, '120/100', 100],
    [3, 0, '3/0', 0],
  ])('shows %i of %i as %s', (value, maximum, text, percent) => {
    const bar = client.show(new ExpShowView(300, 24))
    bar.setNum(value, maximum)
    expect([client.texts, shown(bar)]).toEqual([[text], percent])
  })

  test('previews a gain', () => {
    const bar = new ExpShowView(300, 24)
    bar.setNum(20, 100)
    const strips = () =>
      bar.children.flatMap((part) => (part instanceof LoadingBar && part.visible ? part.getPercent() : []))
    bar.setPreviewNum(30)
    expect(strips()).toEqual([20, 50])
    bar.setPreviewNum(0)
    expect(strips()).toEqual([20])
  })

  test('sweeps one round per gained level, and later values are set at once', () => {
    const bar = new ExpShowView(300)
    bar.setTween({ level: 3, value: 40 }, { level: 5, value: 30 }, 100)
    const steps = [shown(bar)]
    for (let i = 0; i < 20; i++) {
      client.tick()
      steps.push(shown(bar))
    }
    const round = [10, 20, 30, 40, 50, 60, 70, 80, 90, 100]
    expect(steps).toEqual([...round.slice(3), ...round, 10, 20, 30, 30])
    bar.setNum(90, 100)
    expect(shown(bar)).toBe(90)
  })
})

describe('Battle power', () => {
  test('is rounded up and counts up, but not down', () => {
    const view = client.show(new BattlePowerView())
    view.setNum(999.2)
    expect(number()).toBe('1000')
    view.setNum(1360)
    client.tick(35)
    expect(number()).toBe('1350')
    client.tick()
    expect(number()).toBe('1360')
    view.setNum(1000)
    expect(number()).toBe('1000')
  })

  test('shows a gain for a second, together with those that follow at once', () => {
    const player = gameData.selfPlayerInfo
    player.notifySelfInfoUpdate()
    player.setFightValue(1000)
    expect(number()).toBeUndefined()
    player.setFightValue(1360)
    client.tick(10)
    expect(number()).toBe('100')
    player.setFightValue(2080)
    client.tick(36)
    expect(number()).toBe('1080')
    player.setFightValue(2092)
    client.tick(36)
    expect(number()).toBe('12')
    client.tick(40)
    expect(number()).toBeUndefined()
    player.setFightValue(3000)
    player.setFightValue(2000)
    expect(number()).toBeUndefined()
    player.setFightValue(3000)
    app.resetGameState()
    expect(number()).toBeUndefined()
  })
})

describe('The purse', () => {
  const update = (yb: number, tb: number, xyValue = 0) =>
    gameData.selfPlayerInfo.moneyInfo.updateMoney({
      yb,
      bindYb: 5,
      tb,
      xyValue,
      totalRecharge: 0,
      rechargeValue2: 0,
      rechargeByDay: [],
      valuesByKey: new Map(),
    })

  test.each([
    [999_999, 9999, ['999999', '5', '9999']],
    [1_000_000, 10_000, ['100万', '5', '1万']],
    [1_299_999, 19_999, ['129.9万', '5', '1.9万']],
    [1_200_500, 123_456_789, ['120万', '5', '1.2亿']],
  ])('shows %i ingots and %i copper as %j', (yb, tb, texts) => {
    client.show(new MoneyView())
    update(yb, tb)
    expect(client.texts).toEqual(texts)
  })

  test('shows only the balances of its kind', () => {
    const purse = client.show(new MoneyView(Purse.chivalry))
    update(7, 8, 36_540)
    expect(client.texts).toEqual(['3.6万'])
    purse.setType(Purse.all)
    expect(client.texts).toEqual(['7', '5', '8'])
    purse.setType(9)
    purse.setType(Purse.ingots)
    expect(client.texts).toEqual(['7', '5'])
  })
})

test('a countdown turns red for the last ten seconds and ends once', () => {
  const [red, green] = [COLORTYPE.red, COLORTYPE.green].map((color) => legibleColor(color, COLORTYPE.white))
  const bar = client.show(new CountDownTools())
  const ended = vi.fn()
  bar.setHandler(ended)
  const time = () => {
    const label = client.findText(client.texts[1] ?? '') as NxLabel
    return [label.getString(), label.color]
  }
  bar.setData('副本剩余时间:', 3725)
  expect(time()).toEqual(['62:05', green])
  bar.setData('副本剩余时间:', 11)
  expect(time()).toEqual(['00:11', green])
  client.seconds(1.1)
  expect(time()).toEqual(['00:10', red])
  client.seconds(13)
  expect([...time(), ended.mock.calls.length]).toEqual(['00:00', red, 1])
})
