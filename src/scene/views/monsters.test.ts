import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { DEAD, enterMonster } from '../../../test/mapObjects'
import { app, gameData } from '../../core/app'
import { fill } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { DIRECTTYPE } from '../../data/types/DirectType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { MonsterLeaveAnswer } from '../../net/scene/monsterMessages'
import type { SceneModule } from '../SceneModule'
import type { SceneMonster } from './SceneMonster'

const [WOLF, TREE, FOX, HAWK] = [7, 8, 9, 10]
const [STAND, HURT, DIE] = [30, 33, 34]

let client: TestClient
let scene: SceneModule
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo, { roleId: 1 }, { x: 900, y: 700 })
  scene = client.sceneModule
  const figureId = [...gameData.templates.monsterTemplateList.records.values()][0]?.figureId ?? 0
  fill(gameData.templates.monsterTemplateList, [
    { id: WOLF, name: '灰狼', figureId },
    { id: TREE, name: '树精', figureId, flags: 1 },
    { id: FOX, name: '灵狐', figureId, bornJumpType: 1 },
    { id: HAWK, name: '苍鹰', figureId, bornJumpType: 3 },
  ])
})

const enter = (...options: Parameters<typeof enterMonster> extends [unknown, ...infer R] ? R : never) => {
  const view = enterMonster(client, ...options)
  if (!view) throw new Error('The monster has no view')
  return view
}
const actionOf = (view: SceneMonster) => view.figure?.getInfo().getActionType()

it.each([
  ['is hurt and falls', WOLF, [HURT, DIE]],
  ['shows neither pain nor death', TREE, [STAND, STAND]],
])('a monster %s', (_, templateId, expected) => {
  const view = enter(templateId)
  const actions = [() => view.playHurtAction(), () => view.info.setStateFlags(DEAD)].map((happen) => {
    client.tick(30)
    happen()
    return actionOf(view)
  })
  expect(actions).toEqual(expected)
})

it('a monster that is only an effect never turns', () => {
  fill(gameData.templates.monsterTemplateList, [{ id: TREE, figureId: FIGURETYPE.PORTAL, flags: 2, face: 4 }])
  const view = enter(TREE)
  view.info.faceTo({ x: 0, y: 0 })
  view.info.walkPath([{ x: 0, y: 0 }])
  client.tick(5)
  expect([actionOf(view), view.figure?.getInfo().getDirection()]).toEqual([0, DIRECTTYPE.bottomRight])
})

it('reuses the view for the next monster with the same figure, without traces of the last one', () => {
  const first = enter(HAWK, { jumpStartX: 800, jumpStartY: 650 })
  const { info } = first
  expect(first.figure?.getScaleX()).toBeLessThan(1)
  first.setAlpha(0)
  client.receive(MonsterLeaveAnswer, { monsterId: info.getObjId() })
  const { figureLayer, nameLabelLayer, shadowLayer } = app.layerManager
  const second = enter(FOX, { monsterId: 1_000_001, x: 1000 })
  expect(second).toBe(first)
  const { figure } = second
  expect([figure?.getOpacity(), figure?.getScaleX(), figure?.getPosX(), actionOf(second)]).toEqual([
    255,
    1,
    1000,
    STAND,
  ])
  info.setScenePos({ x: 5, y: 5 })
  expect(second.figure?.getPosX()).toBe(1000)
  expect([figureLayer, nameLabelLayer, shadowLayer].every(({ children }) => children.length > 0)).toBe(true)
})

describe('a monster with a start point', () => {
  const START = { jumpStartX: 800, jumpStartY: 650 }
  it.each([
    ['jumps to its place', FOX, true],
    ['appears at its place at once', WOLF, false],
  ])('%s, also in a reused view', (_, templateId, jumps) => {
    for (const monsterId of [1_000_000, 1_000_001]) {
      const view = enter(templateId, { monsterId, x: 1000, y: 700, ...START })
      expect(view.getScenePos().x < 1000).toBe(jumps)
      client.tick(20)
      expect(view.getScenePos()).toEqual({ x: 1000, y: 700 })
      client.receive(MonsterLeaveAnswer, { monsterId })
    }
  })
})

it("a big skill replaces the monster's figure while it plays", () => {
  const view = enter(WOLF)
  const [skill] = [...gameData.templates.skillTemplateList.records.values()].filter((skill) => skill.hitEffectId > 0)
  view.showThunderBehitEffect(skill?.hitEffectId ?? 0)
  view.showThunderBehitEffect(skill?.hitEffectId ?? 0)
  expect(view.figure?.isShown()).toBe(false)
  client.tick(200)
  expect(view.figure?.isShown()).toBe(true)
})

it('monsters of cut-scenes have separate views under the same ids', () => {
  const view = enter(WOLF)
  const { soType_monster, soType_clientMonster } = COMMONSTATICTYPE
  const id = view.getObjId()
  expect(scene.findObjectView(soType_monster, id)).toBe(view)
  expect(scene.findObjectView(soType_clientMonster, id)).toBeUndefined()
})
