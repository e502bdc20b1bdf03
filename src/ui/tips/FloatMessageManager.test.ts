import { beforeEach, describe, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { ALERTTYPE } from '../../data/types/AlertType'
import type { EngineNode } from '../../platform/engine/EngineNode'
import { ClippingNode } from '../display/ClippingNode'
import { BasePanel } from '../panels/BasePanel'
import { RichLabel } from '../text/RichLabel'
import type { FloatMessageManager } from './FloatMessageManager'

let client: TestClient
let messages: FloatMessageManager

beforeEach(async () => {
  client = await TestClient.start()
  messages = app.tipManager.floatMessages
})

const shown = () => app.layerManager.topLayer.children
const within = (node: EngineNode): EngineNode[] => [node, ...node.children.flatMap(within)]
/** Returns the visible rich texts. */
const read = () =>
  shown()
    .flatMap(within)
    .flatMap((node) => (node instanceof RichLabel ? [node.getString()] : []))

describe('floating messages', () => {
  it('are three at most, the newest at the bottom', () => {
    for (const text of ['一', '二', '三', '四']) messages.show(text)
    messages.show('')
    client.tick()
    expect(client.texts).toEqual(['二', '三', '四'])
    expect(shown().map(({ y }) => y)).toEqual([557, 519, 481])
  })

  it('do not cover the title of an open question', () => {
    gameData.getAlert().show(ALERTTYPE.question, '确定吗？')
    for (const text of ['一', '二', '三']) {
      messages.show(text)
      client.tick()
      const title = app.layerManager.topPanel?.toWorld(0, 402).y ?? 0
      const places = shown().map(({ y }) => y)
      expect(Math.min(...places)).toBe(title + 4)
      expect(Math.max(...places)).toBeLessThan(690)
    }
  })

  it('disappear after 4.5 seconds, and the next ones move up', () => {
    messages.show('一')
    client.seconds(2)
    expect(shown().map(({ y }) => y)).toEqual([519])
    messages.show('二')
    client.seconds(1.75)
    expect(shown().map(({ children }) => children[0]?.opacity)).toEqual([expect.closeTo(128, -1), 255])
    client.seconds(0.65)
    expect(client.texts).toEqual(['一', '二'])
    client.seconds(0.2)
    expect([client.texts, shown().map(({ y }) => y)]).toEqual([['二'], [519]])
  })
})

it('a hint replaces the last one for three seconds', () => {
  messages.showBottomHint('山')
  client.seconds(2)
  messages.showBottomHint('水')
  client.seconds(2.9)
  expect(read()).toEqual(['水'])
  client.seconds(0.2)
  expect(shown()).toEqual([])
})

describe('loudspeaker messages and rolling notices', () => {
  const horn = (message: string) => messages.showHornTip({ message, sender: { vipLevel: 3, roleName: '石敢当' } })
  const notice = (message: string) => messages.showNotice({ message })

  it.each([
    ['messages stay for five seconds', horn, 5],
    ['notices roll for five seconds', notice, 5],
  ])('%s, one after the other', (_, show, seconds) => {
    show('一')
    show('二')
    client.seconds(seconds - 0.1)
    expect(read()).toEqual(['一'])
    client.seconds(1.1)
    expect(read()).toEqual(['二'])
    client.seconds(seconds)
    expect(shown()).toEqual([])
  })

  it.each([
    ['messages', horn],
    ['notices', notice],
  ])('only the latest ten %s wait for a player who comes back after hours', (_, show) => {
    for (let i = 0; i < 100; i++) show(`${i}`)
    client.seconds(5.1)
    expect(read()).toEqual(['90'])
    client.seconds(50.5)
    expect(shown()).toEqual([])
  })

  it('a notice moves away from the title of a window, but does not cover the buttons of the chat', () => {
    notice('一')
    const placeNow = () => {
      client.tick()
      return shown()[0]?.y
    }
    const before = placeNow()
    const window = new BasePanel()
    window.setContentSize(1100, 680)
    window.show()
    expect([before, placeNow()]).toEqual([610, 17])
    window.setContentSize(595, 720)
    window.setPosition(0, 0)
    expect(placeNow()).toBe(610)
    window.dispose()
    expect(placeNow()).toBe(610)
  })

  it('a message that is too long scrolls through', () => {
    horn('好'.repeat(40))
    const label = shown()
      .flatMap(within)
      .find((node) => node instanceof RichLabel)
    client.seconds(1.4)
    expect(label?.x).toBe(0)
    client.seconds(14)
    expect(read()).toHaveLength(1)
    client.seconds(1)
    expect(shown()).toEqual([])
  })

  it('the longest name leaves room for its message', () => {
    messages.showHornTip({ message: '好', sender: { vipLevel: 12, roleName: '独孤求败天下第一大侠客是也哉乎' } })
    const window = shown()
      .flatMap(within)
      .find((node) => node instanceof ClippingNode)
    expect(window?.width).toBeGreaterThan(150)
  })

  it.each([horn, notice])('end with the session, including those that wait', (show) => {
    show('一')
    show('二')
    app.resetGameState()
    client.seconds(6)
    expect(shown()).toEqual([])
  })

  it.each([horn, notice])('show the full height of a line of any length', (show) => {
    show(`[0xff7200]一[-]#aa${'好'.repeat(200)}`)
    const window = shown()
      .flatMap(within)
      .find((node) => node instanceof ClippingNode)
    const label = window?.children.find((node) => node instanceof RichLabel)
    const [body] = label?.children ?? []
    const bottom = (label?.y ?? 0) + (body?.y ?? 0)
    expect(bottom).toBeGreaterThanOrEqual(-1)
    expect(bottom + (body?.height ?? 99)).toBeLessThanOrEqual(window?.height ?? 0)
  })
})
