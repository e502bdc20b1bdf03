import { expect, it } from 'vitest'
import { beastStrengthening } from './advancement'
import { patternCosts } from './martial'

it.each([
  ['mounts and partners', beastStrengthening.map((row) => [row.type, row.exp, row.allExp])],
  ['patterns', patternCosts.map((row) => [row.quality, row.num0, row.totalSingleExp])],
])('the cost of each level of %s matches the growth of the total cost', (_, steps) => {
  expect(steps.length).toBeGreaterThan(1)
  for (const [i, [series, cost = 0, total]] of steps.entries()) {
    const [seriesBefore, , before] = steps[i - 1] ?? []
    expect(total).toBe(series === seriesBefore ? (before ?? 0) + cost : cost)
  }
})
