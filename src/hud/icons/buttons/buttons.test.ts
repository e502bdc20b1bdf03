import { expect, test } from 'vitest'
import { TestClient } from '../../../../test/client'
import { app } from '../../../core/app'

test('smoke', async () => {
  const client = await TestClient.onMap(9000, { level: 80 })
  const menu = app.sceneModule?.panelController?.mainMenu2
  console.log(menu?.viewType, client.texts, menu?.localIconController?.isShowAll)
  expect(1).toBe(1)
})
