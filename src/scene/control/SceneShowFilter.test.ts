import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'
import type { CollectTemplateInfo } from '../../data/tables/CollectTemplateInfo'
import type { SceneCollectInfo } from '../infos/SceneCollectInfo'
import type { SceneDropInfo } from '../infos/SceneDropInfo'
import type { ScenePlayerInfo } from '../infos/ScenePlayerInfo'
import type { SceneModule } from '../SceneModule'
import type { SceneShowFilter } from './SceneShowFilter'

const OWN = 1
const OTHER = 2

let client: TestClient
let scene: SceneModule
let filter: SceneShowFilter
beforeEach(async () => {
  client = await TestClient.onMap(places.town, { roleId: OWN })
  scene = client.sceneModule
  filter = scene.showFilter
})

it('a map effect is shown wherever it can be in the picture, and everywhere during the boat ride', () => {
  const isShownAt = (x: number, y: number) => filter.checkMapEffectInRange({ scenePos: { x, y } }, { x: 0, y: 0 })
  const { viewWidth, viewHeight } = gameData
  expect([isShownAt(viewWidth, viewHeight), isShownAt(viewWidth * 2, 0)]).toEqual([true, false])
  gameData.currentMapId = places.boatRide
  expect(isShownAt(viewWidth * 2, 0)).toBe(true)
})

it.each([
  [{ ownerId: 0, teamId: 0 }, true],
  [{ ownerId: OWN, teamId: 0 }, true],
  [{ ownerId: OTHER, teamId: 0 }, false],
  [{ ownerId: OTHER, teamId: 5 }, true],
])('a drop of %j: %s', (owner, isShown) => {
  expect(filter.checkDropShow(owner as SceneDropInfo)).toBe(isShown)
})

it.each([
  [{ isHidden: false, taskId: 0 }, true],
  [{ isHidden: true, taskId: 0 }, false],
  [{ isHidden: false, taskId: 3001 }, false],
])('a collectable object with %j: %s', (template, isShown) => {
  const collect = { template: template as CollectTemplateInfo } as SceneCollectInfo
  expect(filter.checkCollectShow(collect)).toBe(isShown)
})

it('shows animals with their player, on land, where looks are visible, and not during an escort', () => {
  const { selfRole } = scene.sceneInfo.roleList
  let isInView = true
  Object.assign(scene, { roleController: { getRole: () => ({ isInView: () => isInView }) } })
  const isShown = (isSwimming = false) => filter.checkPetShow({ ownerId: OTHER, isSwimming })
  const seen = [isShown(), isShown(true)]
  isInView = false
  seen.push(isShown())
  isInView = true
  gameData.copyInfo.copyId = 80001
  seen.push(isShown())
  gameData.copyInfo.copyId = 0
  selfRole?.buffState.addBuffState(4)
  selfRole?.buffState.refreshBuffStates()
  seen.push(isShown())
  expect(seen).toEqual([true, false, false, false, false])
})

it('shows a role that is hidden by a buff only to its player', () => {
  const hidden = { buffState: { isHidden: () => true } } as ScenePlayerInfo
  const { selfRole } = scene.sceneInfo.roleList
  expect([filter.checkRoleShow(hidden), filter.checkRoleShow(selfRole as ScenePlayerInfo)]).toEqual([false, true])
})
