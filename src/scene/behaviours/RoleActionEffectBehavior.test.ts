import { afterEach, beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { FakeEffect } from '../../../test/FakeEffect'
import { app } from '../../core/app'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'
import { RoleActionEffectBehavior } from './RoleActionEffectBehavior'

const [WALK, ATTACK, BIG_ATTACK] = [1, 2, 9]

let client: TestClient
let role: SelfSceneRoleInfo
let effects: FakeEffect[]
let behavior: RoleActionEffectBehavior
async function start(career: number) {
  client = await TestClient.onMap(places.town, { career })
  role = client.sceneModule.sceneInfo.roleList.selfRole as SelfSceneRoleInfo
  effects = []
  app.effectFactory.registerMaker((id) => {
    const effect = new FakeEffect(id)
    effects.push(effect)
    return effect
  })
  behavior = new RoleActionEffectBehavior({ info: role, figure: { getCurrentFrameIndex: () => 3 } })
  behavior.createShadow()
  behavior.showFigure()
}
beforeEach(() => start(1))
afterEach(() => behavior.dispose())
const played = () => effects.map(({ id, playAction }) => [id, ...(playAction.mock.lastCall ?? [])])

it('shadow and weapon gleam play the same frames as the figure', () => {
  behavior.playAction(WALK)
  expect(played()).toEqual([[111001, WALK, 3]])
  behavior.playAttack(ATTACK)
  expect(played()).toEqual([
    [111001, ATTACK, 3],
    [1000, ATTACK, 3],
  ])
  const { x, y } = role.scenePos
  expect(effects[1]?.place).toEqual([x, y])
})

it('a rider casts no shadow', () => {
  role.roleInfo.setRiding(true)
  const [shadow] = effects
  const before = shadow?.playAction.mock.calls.length
  behavior.playAction(WALK)
  expect([shadow?.playAction.mock.calls.length, shadow?.stopAndHide.mock.calls.length]).toEqual([before, 2])
})

it('the gleam ends with the view, and its old callback has no effect afterwards', () => {
  behavior.playAttack(ATTACK)
  const gleam = effects[1]
  gleam?.ended?.(undefined as never)
  expect(gleam?.stopAndHide).toHaveBeenCalledTimes(1)
  behavior.hideFigure()
  behavior.playAttack(ATTACK)
  behavior.dispose()
  expect([effects.length, gleam?.stopAndHide.mock.calls.length]).toEqual([2, 1])
})

it('cannons do not gleam with every skill', async () => {
  client.dispose()
  await start(2)
  behavior.playAttack(BIG_ATTACK)
  expect(played()).toEqual([[131001, BIG_ATTACK, 3]])
})
