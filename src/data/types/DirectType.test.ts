import { expect, test } from 'vitest'
import { DIRECTTYPE } from './DirectType'

const { topLeft, topRight, bottomLeft, bottomRight } = DIRECTTYPE

// The scene's y grows downwards.
test.each([
  [10, 10, bottomRight],
  [-10, 10, bottomLeft],
  [10, -10, topRight],
  [-10, -10, topLeft],
  [10, 0, bottomRight],
  [-10, 0, bottomLeft],
  [0, 10, bottomRight],
  [0, -10, topRight],
  [0, 0, bottomRight],
])('looking %i to the right and %i down is direction %i', (x, y, direction) => {
  expect(DIRECTTYPE.getDirection({ x: 5, y: 5 }, { x: 5 + x, y: 5 + y })).toBe(direction)
})

test('the point at an angle is in the direction of that angle', () => {
  const from = { x: 3, y: 4 }
  const to = DIRECTTYPE.getPointAtAngle(from, -Math.PI / 4, 100)
  expect(DIRECTTYPE.getAngleDegrees(from, to)).toBeCloseTo(-45)
  expect(DIRECTTYPE.getRadianByDir(bottomRight)).toBeCloseTo(-Math.PI / 4)
})
