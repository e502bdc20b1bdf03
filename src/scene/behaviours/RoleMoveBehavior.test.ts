import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { TestClient } from '../../../test/client'
import { dataOf } from '../../../test/events'
import { EVENTTYPE } from '../../data/types/EventType'
import { SceneMovableInfo } from '../infos/SceneMovableInfo'
import type { SceneModule } from '../SceneModule'

let client: TestClient
let walker: SceneMovableInfo
beforeEach(async () => {
  client = await TestClient.inGame()
  walker = new SceneMovableInfo({ sceneInfo: {} } as unknown as SceneModule)
  walker.speed = 5
})
afterEach(() => walker.dispose())

const at = (x: number, y = 0) => ({ x, y })
/** Walks for some frames of the same length in seconds. */
const walk = (frames: number, seconds = 1 / 60) => {
  for (let i = 0; i < frames; i++) client.scene.frame(seconds)
}

it.each([
  ['60 frames a second', 30, 1 / 60, 150],
  ['a slow screen', 10, 0.05, 150],
  ['a fast screen', 60, 1 / 120, 150],
  ['a stalled screen, whose pause counts as five frames', 1, 0.2, 25],
])('walks at the same speed on %s', (_, frames, seconds, distance) => {
  walker.walkPath([at(1000)])
  walk(frames, seconds)
  expect(walker.scenePos.x).toBeCloseTo(distance)
})

it('follows its path point by point, and faces its direction', () => {
  const arrived = vi.fn()
  const announced = dataOf(walker, EVENTTYPE.sceneInfo_walkEnd)
  walker.walkPath([at(0), at(12), at(12), at(12, -12)], arrived)
  const places: unknown[] = []
  while (walker.isMoving) {
    walk(1)
    const { scenePos, direction } = walker
    places.push([scenePos.x, Math.round(scenePos.y), direction])
  }
  expect(places).toEqual([
    [5, 0, 8],
    [10, 0, 8],
    [12, 0, 8],
    [12, 0, 3],
    [12, -5, 3],
    [12, -10, 3],
    [12, -12, 3],
  ])
  expect([arrived.mock.calls.length, announced.length]).toEqual([1, 1])
  walk(5)
  expect(walker.scenePos).toEqual(at(12, -12))
})

it('uses a new speed at once', () => {
  walker.walkPath([at(1000)])
  walk(2)
  walker.speed = 10
  walk(2)
  expect(walker.scenePos.x).toBe(30)
})

it('stays where it died, and continues after its revival', () => {
  walker.walkPath([at(100)])
  const canContinue = vi.spyOn(walker, 'canContinue').mockReturnValue(false)
  walk(5)
  expect(walker.scenePos).toEqual(at(0))
  canContinue.mockReturnValue(true)
  walk(5)
  expect(walker.scenePos).toEqual(at(25))
})

it('continues from the position that the server sets', () => {
  walker.walkPath([at(100)])
  walk(4)
  walker.setScenePos(at(80, 30))
  walk(5)
  expect([Math.round(walker.scenePos.x), Math.round(walker.scenePos.y)]).toEqual([94, 9])
})

describe('a new walk', () => {
  it('replaces the old one, whose callback is not called', () => {
    const arrived = vi.fn()
    walker.walkPath([at(100)], arrived)
    walk(4)
    walker.walkPath([at(20, 100)])
    walk(30)
    expect(walker.scenePos).toEqual(at(20, 100))
    expect(arrived).not.toHaveBeenCalled()
  })
  it('can begin in the callback of the last', () => {
    const arrived = vi.fn()
    walker.walkPath([at(8)], () => walker.walkPath([at(8, 8)], arrived))
    walk(10)
    expect(walker.scenePos).toEqual(at(8, 8))
    expect(arrived).toHaveBeenCalledTimes(1)
  })
  it('to the current position ends the last one and arrives at once', () => {
    const arrived = vi.fn()
    walker.walkPath([at(100)])
    walk(4)
    walker.walkPath([at(20)], arrived)
    expect(arrived).toHaveBeenCalledTimes(1)
    walk(10)
    expect([walker.scenePos, walker.isMoving, walker.walkTarget]).toEqual([at(20), false, at(-1, -1)])
  })
  it('without a path only stops the object', () => {
    const arrived = vi.fn()
    walker.walkPath([at(100)], arrived)
    walk(4)
    walker.walkPath([])
    walk(10)
    expect([walker.scenePos, walker.isMoving]).toEqual([at(20), false])
    expect(arrived).not.toHaveBeenCalled()
  })
})
