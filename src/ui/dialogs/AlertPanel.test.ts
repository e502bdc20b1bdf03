import { afterEach, beforeEach, expect, test } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import type { AlertOptions } from './AlertPanel'

let client: TestClient
let answers: string[]
beforeEach(async () => {
  client = await TestClient.inGame({ roleId: 1 })
  answers = []
})
afterEach(() => client.dispose())

function ask(type: number, options: AlertOptions = {}) {
  const alert = gameData.getAlert()
  alert.show(type, '继续吗？', {
    okHandler: () => answers.push('ok'),
    cancelHandler: () => answers.push('cancel'),
    ...options,
  })
  client.tick()
  return alert
}
const isOpen = () => client.texts.includes('提 示')

test.each<[type: number, time: number, label: string | undefined, last: string | undefined, answer: string]>([
  [1, 10, '确 认 10', '确 认 1', 'ok'],
  [2, -5, '取 消 5', '取 消 1', 'cancel'],
  [1, -2, undefined, undefined, 'cancel'],
  [6, 3, undefined, undefined, 'ok'],
])('type %i with %i seconds answers itself', (type, time, label, last, answer) => {
  ask(type, { time })
  const counts = () => client.texts.find((text) => /\d$/.test(text))
  expect(counts()).toBe(label)
  client.seconds(Math.abs(time) - 0.5)
  expect([counts(), answers]).toEqual([last, []])
  client.seconds(0.5)
  expect([isOpen(), answers]).toEqual([false, [answer]])
})

test('a question that was silenced is answered at once for the rest of the day', () => {
  const remindKey = app.alertRemindKeys.QMXB_BUY3
  const tick = () => client.tapText('今日不再提示')
  ask(2, { remindKey })
  tick()
  client.tapText('取 消')
  ask(2, { remindKey })
  expect(isOpen()).toBe(true)
  tick()
  client.tapText('确 认')
  ask(2, { remindKey })
  expect([isOpen(), answers]).toEqual([false, ['cancel', 'ok', 'ok']])
  ask(2)
  expect(client.texts).not.toContain('今日不再提示')
})

test('leaving the map closes a question without an answer, unless it is to stay', () => {
  ask(2, { title: '留下', changeSceneClose: false })
  ask(2)
  app.layerManager.closeSceneChangePanels()
  expect([client.texts.includes('留下'), isOpen(), answers]).toEqual([true, false, []])
})

test('an answer may reset the whole game', () => {
  ask(2)
  ask(2, { title: '断线', okHandler: () => app.resetGameState() })
  client.tapText('确 认')
  expect([app.layerManager.panelLayer.children, answers]).toEqual([[], []])
})
