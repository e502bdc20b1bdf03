import { beforeEach, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { app } from '../../core/app'
import { EVENTTYPE } from '../../data/types/EventType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { ComposeAnswer } from './bagMessages'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.inGame()
})

it.each([
  [764, true, '合成成功', 0],
  [765, true, '兑换成功', 1],
  [768, false, '兑换失败', 0],
  [769, false, '合成失败', 0],
])('reports the result of recipe %i (success: %s): %s', (recipeId, success, text, exchanges) => {
  const results = vi.fn()
  const wordsChanged = vi.fn()
  app.eventBus.addEventListener(EVENTTYPE.compose_result, ({ data }) => results(data), results)
  app.eventBus.addEventListener(EVENTTYPE.welfare_collectWordUpdate, () => wordsChanged(), wordsChanged)
  const attachEffect = vi.spyOn(app.effectFactory, 'attachEffect')
  client.receive(ComposeAnswer, { recipeId, success })
  client.tick()
  expect(client.texts).toContain(text)
  expect(results.mock.calls).toEqual([[[recipeId, success]]])
  expect(wordsChanged).toHaveBeenCalledTimes(exchanges)
  expect(attachEffect.mock.calls.map(([figure]) => figure)).toEqual(success ? [FIGURETYPE.COMBINE_SUCCESS] : [])
})
