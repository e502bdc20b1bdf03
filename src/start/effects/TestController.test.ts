import { afterEach, beforeEach, expect, test } from 'vitest'
import { app } from '../../core/app'
import { panelClassType } from '../../data/types/PanelClassType'
import { FirstMinute } from '../testing/FirstMinute'

let minute: FirstMinute
beforeEach(async () => {
  // Import this in advance, because the login view would load it too late for the tests.
  await import('./TestController')
  minute = await FirstMinute.atLogin(undefined, { settings: { isWin: true } })
})
afterEach(() => minute.end())

const tap = async (caption: string) => {
  minute.client.tapText(caption)
  await minute.pass(0.5)
}

test('developers can add effects to the login view and remove them again', async () => {
  const view = app.panelManager.getPanelByType(panelClassType.startLoginView)
  const before = view?.children.length
  for (const caption of ['熔岩', '流光', '高亮', '描边', '水波', '波纹', '色相', '流岩']) await tap(caption)
  expect(view?.children.length).toBe((before ?? 0) + 4 + 3 + 4 + 1 + 1 + 1 + 2 + 2)
  await tap('清除')
  expect(view?.children.length).toBe(before)
})

test('reports a test file that ends too early', async () => {
  minute.client.platform.files.put('res/test/test.data', new Uint8Array([0, 1, 65, 0]))
  await tap('测字符')
  expect(minute.alert).toMatch(/^测试模版表出错/)
})
