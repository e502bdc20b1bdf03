import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import { fill } from '../../data/tables/templateFile'
import { RoleBuffState } from './RoleBuffState'

beforeEach(async () => {
  await TestClient.inGame()
  fill(gameData.templates.buffEffectTemplateList, [
    { id: 1, type: 3, effect: 150, priority: 5, states: [1, 8] },
    { id: 2, type: 1, effect: 0, priority: 9, states: [2] },
    { id: 3, type: 5, effect: 77, priority: 5 },
    { id: 4, type: 4, effect: 88, priority: 6, states: [11] },
    { id: 5, type: 2, effect: 1, priority: 7 },
    { id: 6, type: 5, effect: 66, priority: 8 },
    { id: 7, type: 1, effect: 55, priority: 6 },
  ])
})

const plain = { effect: 0, isRotate: false, scale: 1, followEffect: 0 }

it.each([
  ['one with an effect before a higher one without', [1, 2], { scale: 1.5 }],
  ['the first of equal ones', [3, 1], { scale: 1.5 }],
  ['the cart of an enlarged player', [1, 4], { scale: 1.5, followEffect: 88 }],
  ['nothing below a buff of an invisible kind', [5, 7], {}],
  ['a figure that turns', [3, 6], { effect: 66, isRotate: true }],
])('with several buffs, shows %s', (_, ids, shown) => {
  const state = new RoleBuffState({ stopCollecting() {} })
  const show = (all: readonly number[]) => {
    state.clearBuffStates()
    for (const id of all) state.addBuffState(id)
    state.refreshBuffStates()
  }
  show(ids)
  expect(state).toMatchObject({ ...plain, ...shown })
  show([])
  expect(state).toMatchObject(plain)
})
