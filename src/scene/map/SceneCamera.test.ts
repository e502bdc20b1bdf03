import { beforeEach, expect, it } from 'vitest'
import { SceneCamera } from './SceneCamera'

let camera: SceneCamera
beforeEach(() => {
  camera = new SceneCamera(1000, 600)
  camera.setMapRect({ x: 0, y: 0, width: 2000, height: 1500 })
  // Centres the view, so that the next point is reached exactly.
  camera.setMoveImmediately(true)
  camera.setCentre({ x: 1000, y: 700 })
  camera.setMoveImmediately(false)
})
const corner = () => [camera.viewRect.x, camera.viewRect.y]

it.each([
  ['does not move while its centre stays near the middle', { x: 1050, y: 660 }, [500, 400]],
  ['follows when its centre leaves the middle', { x: 1051, y: 659 }, [501, 399]],
  ['stops at the left and upper edges', { x: 10, y: 10 }, [0, 0]],
  ['stops at the right and lower edges', { x: 1990, y: 1490 }, [1000, 900]],
])('%s', (_, point, expected) => {
  camera.setCentre(point)
  expect(corner()).toEqual(expected)
})

it('looks beyond the edges if that is allowed', () => {
  camera.setViewRectBorder(false)
  camera.setCentre({ x: 2000, y: 1500 })
  expect(corner()).toEqual([1450, 1160])
  camera.setViewRectBorder(true)
  expect(corner()).toEqual([1000, 900])
})

it('handles a map that is smaller than the view', () => {
  camera.setMapRect({ x: 0, y: 0, width: 900, height: 500 })
  expect(corner()).toEqual([-100, -100])
})
