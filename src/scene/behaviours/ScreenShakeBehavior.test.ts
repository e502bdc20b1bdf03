import { beforeEach, expect, it } from 'vitest'
import { TestClient } from '../../../test/client'
import { ScreenShakeBehavior, SHAKE } from './ScreenShakeBehavior'

let client: TestClient
let place: number[]
let moves: number
let shake: ScreenShakeBehavior
beforeEach(async () => {
  client = await TestClient.start()
  place = [0, 0]
  moves = 0
  shake = new ScreenShakeBehavior({
    setShake(x, y) {
      if (x !== place[0] || y !== place[1]) moves++
      place = [x, y]
    },
  })
})

it.each([
  ['light', 44],
  ['strong', 80],
  ['blow', 20],
  ['quake', 20],
] as const)(
  'a %s shake moves the map in every other frame, and ends after %i frames where it began',
  (name, frames) => {
    shake.init(SHAKE[name])
    client.tick()
    expect(moves).toBe(0)
    client.tick(frames - 2)
    const before = moves
    expect([before > 0, place]).toEqual([true, [0, 0]])
    client.tick(100)
    expect(moves).toBe(before)
  },
)

it('an endless shake continues until it is stopped or replaced', () => {
  shake.init(SHAKE.endless)
  client.tick(1004)
  expect(place).not.toEqual([0, 0])
  shake.init(SHAKE.quake)
  expect(place).toEqual([0, 0])
  client.tick(2)
  expect(place).toEqual([0, 50])
  shake.stop()
  client.tick(10)
  expect(place).toEqual([0, 0])
})

it('an unknown type repeats the last shake', () => {
  shake.init(99)
  client.tick(2)
  expect(moves).toBe(0)
  shake.init(SHAKE.blow)
  shake.init(99)
  client.tick(2)
  expect(place).toEqual([0, 15])
})
