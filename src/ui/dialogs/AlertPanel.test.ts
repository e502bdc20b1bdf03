import { beforeEach, expect, test } from 'vitest'
import { TestClient } from '../../../test/client'
import { app, gameData } from '../../core/app'
import { ALERTTYPE, type AlertType } from '../../data/types/AlertType'
import { BasePanel } from '../panels/BasePanel'
import { RichLabel } from '../text/RichLabel'
import type { AlertOptions } from './AlertPanel'

let client: TestClient
let answers: string[]
beforeEach(async () => {
  client = await TestClient.inGame({ roleId: 1 })
  answers = []
})

function ask(type: AlertType, options: AlertOptions = {}) {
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

type Kind = 'notice' | 'question' | 'information'
test.each<[kind: Kind, time: number, label: string | undefined, last: string | undefined, answer: string]>([
  ['notice', 10, '确 认 10', '确 认 1', 'ok'],
  ['question', -5, '取 消 5', '取 消 1', 'cancel'],
  ['notice', -2, undefined, undefined, 'cancel'],
  ['information', 3, undefined, undefined, 'ok'],
])('a dialog is answered automatically: %s with %i seconds', (kind, time, label, last, answer) => {
  ask(ALERTTYPE[kind], { time })
  const counts = () => client.texts.find((text) => /\d$/.test(text))
  expect(counts()).toBe(label)
  client.seconds(Math.abs(time) - 0.5)
  expect([counts(), answers]).toEqual([last, []])
  client.seconds(0.5)
  expect([isOpen(), answers]).toEqual([false, [answer]])
})

test('answers a silenced question at once for the rest of the day', () => {
  const remindKey = app.alertRemindKeys.QMXB_BUY3
  const tick = () => client.tapText('今日不再提示')
  ask(ALERTTYPE.question, { remindKey })
  tick()
  client.tapText('取 消')
  ask(ALERTTYPE.question, { remindKey })
  expect(isOpen()).toBe(true)
  tick()
  client.tapText('确 认')
  ask(ALERTTYPE.question, { remindKey })
  expect([isOpen(), answers]).toEqual([false, ['cancel', 'ok', 'ok']])
  ask(ALERTTYPE.question)
  expect(client.texts).not.toContain('今日不再提示')
})

test.each([
  [
    'a question',
    (text: string, okHandler: () => void) => gameData.getAlert().show(ALERTTYPE.question, text, { okHandler }),
  ],
  [
    'one about an item',
    (text: string, okHandler: () => void) => gameData.getItemAlert().show([text], { itemId: 1, okHandler }),
  ],
])('%s of any length scrolls between its title and its buttons', (_, show) => {
  show('江湖路远，且行且珍惜。'.repeat(200), () => answers.push('ok'))
  const [panel] = client.nodes.filter((node) => node instanceof BasePanel)
  expect(panel?.y).toBeGreaterThanOrEqual(0)
  expect(panel?.height).toBeLessThanOrEqual(gameData.screenHeight)
  const text = client.nodes.find((node) => node instanceof RichLabel) as RichLabel
  const before = text.toWorld().y
  client.drag(panel as BasePanel, 0, 100)
  expect(text.toWorld().y).toBeGreaterThan(before + 90)
  client.tapText('确 认')
  expect(answers).toEqual(['ok'])
})

test.each<[text: string, isCentered: boolean]>([
  ['背包空间不足', true],
  ['您的元宝不足\n\n是否充值?', true],
  ['听雨楼帮主青衫客邀请你加入帮派听雨楼，是否同意？', true],
  ['1、每日零点刷新。\n2、组队时经验更高。', false],
  ['1.5万铜钱不足', true],
  ['江湖路远，且行且珍惜。'.repeat(5), false],
])('centres short messages: %s (centred: %s)', (text, isCentered) => {
  gameData.getAlert().show(ALERTTYPE.notice, text)
  const label = client.nodes.find((node) => node instanceof RichLabel) as RichLabel
  const width = label.getTextWidth()
  const fullWidth = 453
  expect(width === fullWidth).toBe(isCentered)
})

test('removes spaces that would move a centred line', () => {
  gameData.getAlert().show(ALERTTYPE.question, '叶惊鸿邀请你加入帮派青云阁\n            是否同意加入?')
  expect(client.sees('叶惊鸿邀请你加入帮派青云阁\n是否同意加入?')).toHaveLength(1)
})

test('leaving the map closes a question without an answer, unless `changeSceneClose` is false', () => {
  ask(ALERTTYPE.question, { title: '留下', changeSceneClose: false })
  ask(ALERTTYPE.question)
  app.layerManager.closeSceneChangePanels()
  expect([client.texts.includes('留 下'), isOpen(), answers]).toEqual([true, false, []])
})

test('an answer can reset the whole game', () => {
  ask(ALERTTYPE.question)
  ask(ALERTTYPE.question, { title: '断线', okHandler: () => app.resetGameState() })
  client.tapText('确 认')
  expect([app.layerManager.panelLayer.children, answers]).toEqual([[], []])
})
