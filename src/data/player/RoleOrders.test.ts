import { beforeEach, expect, it } from 'vitest'
import { places } from '../../../content/tables/places'
import { TestClient } from '../../../test/client'
import { gameData } from '../../core/app'

let client: TestClient
beforeEach(async () => {
  client = await TestClient.onMap(places.bamboo)
})

it.each<[string, boolean, (place: { x: number; y: number }) => void]>([
  [
    'tapping the ground',
    true,
    (place) => client.sceneModule.walkController.walkTo(places.bamboo, place, { isClickStage: true }),
  ],
  ['a walk to a target', false, (place) => client.sceneModule.walkController.walkTo(places.bamboo, place)],
  ['flying somewhere', false, ({ x, y }) => client.sceneModule.flyShoeController.flyToPoint(places.town, { x, y })],
])('auto-fight that was interrupted by the joystick: after %s, it resumes: %s', (_, comesBack, go) => {
  const { attackController, sceneInfo } = client.sceneModule
  const { selfRole } = sceneInfo.roleList
  if (!selfRole) throw new Error('The own role is missing')
  const { x, y } = selfRole.scenePos
  attackController.startAutoFight()
  attackController.walkByJoystick(() => attackController.stopAutoFight())
  go({ x: x + 10, y })
  expect(gameData.selfPlayerInfo.getCancelAFKByHand()).toBe(comesBack)
})
