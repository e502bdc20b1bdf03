import { beforeEach, describe, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { ALIVE, DEAD, enterRole, FIGHTING } from '../../../test/mapObjects'
import { app, gameData } from '../../core/app'
import { fill } from '../../data/tables/templateFile'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { GAMESETTINGTYPE } from '../../data/types/GameSettingType'
import { AreaType, GridType, SceneMapValue } from '../../data/world/SceneMapValue'
import { BuffStatesAnswer, StateFlagsAnswer } from '../../net/scene/fightMessages'
import { JumpKind } from '../behaviours/RoleJumpBehavior'
import type { SceneModule } from '../SceneModule'
import type { SceneRoleView } from './SceneRoleView'

const OTHER = { objId: 2, objType: COMMONSTATICTYPE.soType_role }

let client: TestClient
let scene: SceneModule
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo, { roleId: 1 }, { x: 900, y: 700 })
  scene = client.sceneModule
})

const enter = (...options: Parameters<typeof enterRole> extends [unknown, ...infer R] ? R : never) => {
  const view = enterRole(client, ...options)
  if (!view) throw new Error('The role has no view')
  return view
}
const actionOf = (view: SceneRoleView) => view.figure?.getInfo().getActionType()
/** Changes the cell below a player. */
const setGround = (view: SceneRoleView, cell: Partial<SceneMapValue>) => {
  const { x, y } = view.getScenePos()
  const row = scene.sceneInfo.mapDataManager.getMapTemplate(places.bamboo)?.cells[Math.floor(y / 40)] ?? []
  row[Math.floor(x / 40)] = new SceneMapValue({ gridType: GridType.open, areaType: 0, otherType: 0, ...cell })
}

describe('a player', () => {
  it.each<[string, number, Partial<SceneMapValue>, boolean, boolean]>([
    ['stands', 0, {}, false, false],
    ['walks', 1, {}, true, false],
    ['swims', 18, { areaType: AreaType.swim }, false, false],
    ['fights on offline', 19, {}, false, true],
  ])('%s', (_, action, cell, isMoving, isOffLine) => {
    const view = enter({ isOffLine })
    setGround(view, cell)
    const { x, y } = view.getScenePos()
    view.info.setScenePos({ x: x + 1, y })
    if (isMoving) view.info.walkPath([{ x: x + 300, y }])
    else view.refreshStateAction()
    client.tick(2)
    expect(actionOf(view)).toBe(action)
  })

  it('falls only once, even if the death is reported again, and stands up after a revival', () => {
    const view = enter()
    const tell = (stateFlags: number) => client.receive(StateFlagsAnswer, { ...OTHER, stateFlags })
    tell(DEAD)
    client.tick(40)
    const frame = view.figure?.getCurrentFrameIndex() ?? 0
    tell(DEAD | FIGHTING)
    view.refreshStateAction()
    client.tick(5)
    expect([actionOf(view), (view.figure?.getCurrentFrameIndex() ?? 0) >= frame]).toEqual([4, true])
    tell(ALIVE)
    client.tick()
    expect(actionOf(view)).toBe(0)
  })

  it.each([
    ['lies where it fell', 4, (view: SceneRoleView) => view.info.setStateFlags(DEAD)],
    ['stays in the air', 14, (view: SceneRoleView) => view.startJump({ x: 0, y: 0 }, JumpKind.rush, { steps: 99 })],
  ])('%s, even if a walk begins', (_, action, happens) => {
    const view = enter()
    happens(view)
    view.info.walkPath([{ x: 300, y: 700 }])
    client.tick(2)
    expect(actionOf(view)).toBe(action)
  })

  it('is translucent behind other things, and so is the name', () => {
    const view = enter()
    const { x, y } = view.getScenePos()
    const opacities = [GridType.masked, GridType.open].map((gridType, i) => {
      setGround(view, { gridType })
      view.info.setScenePos({ x: x + i + 1, y })
      return [view.figure?.getOpacity(), client.findText('小乙')?.getParent()?.opacity]
    })
    expect(opacities).toEqual([
      [100, 100],
      [255, 255],
    ])
  })

  it('shows the effects of buffs', () => {
    const GLOW = 1
    const MASKED = 8
    fill(gameData.templates.buffEffectTemplateList, [
      { id: 1, type: 1, effect: GLOW, priority: 1 },
      { id: 2, type: 3, effect: 150, priority: 2 },
      { id: 3, states: [MASKED] },
    ])
    const view = enter()
    const { buffLayer } = app.layerManager
    const looks = [[1], [2], [3], []].map((buffStates) => {
      client.receive(BuffStatesAnswer, { ...OTHER, buffStates })
      return [buffLayer.children.length, view.figure?.getScaleX(), view.figure?.getOpacity()]
    })
    expect(looks).toEqual([
      [1, 1, 255],
      [0, 1.5, 255],
      [0, 1, 100],
      [0, 1, 255],
    ])
  })

  it('can be hidden except for the name, but the own role is always visible', () => {
    const view = enter()
    const shown = [false, true].map((isShown) => {
      gameData.settingInfo.setSetByType(GAMESETTINGTYPE.SHOWOTHERPLAYER, isShown)
      const { ownRoleView } = scene.roleController
      return [view.figure?.isShown(), ownRoleView?.figure?.isShown(), client.texts.includes('小乙')]
    })
    expect(shown).toEqual([
      [false, true, true],
      [true, true, true],
    ])
  })
})

it('a player who leaves takes all parts of his view along', () => {
  const { sceneObjectLayer, sceneEffectLayer, floorEffectLayer } = app.layerManager
  const count = () =>
    [sceneObjectLayer, sceneEffectLayer, floorEffectLayer].flatMap((layer) => [
      ...layer.children.flatMap(({ children }) => children),
    ]).length
  const before = count()
  const view = enter({ titleId: [...gameData.templates.titleTemplateList.records.keys()][0] ?? 0 })
  scene.sceneInfo.setSelectedTarget(view.info)
  expect(count()).toBeGreaterThan(before + 3)
  scene.sceneInfo.roleList.removeRole(2)
  expect(count()).toBe(before)
})
