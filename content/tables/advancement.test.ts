import { expect, it } from 'vitest'
import { sumOf } from '../../src/core/utils/lists'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { PROPERTYTYPE } from '../../src/data/types/PropertyType'
import { beastStrengthening } from './advancement'
import { equipment } from './equipment'
import { totalBonuses } from './forging'
import { patterns } from './goods'
import { patternCosts } from './martial'

const PATTERN_HOLES = 9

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

type Piece = (typeof equipment)[number]
const starsOf = ({ effectParams: [, , lines], fakeRolls: [rolls = []] }: Piece) =>
  Math.min(lines ?? 0, rolls.filter(({ id }) => PROPERTYTYPE.isStarProperty(id)).length)
it.each([
  ['strengthening', 1, ({ strengthMaxLv }: Piece) => strengthMaxLv],
  ['stars', 2, starsOf],
])('the best equipment reaches the highest bonus for %s', (_, type, measure) => {
  const best = sumOf(CATEGORYTYPE.personEquipList, (category) =>
    Math.max(...equipment.filter((piece) => piece.category === category).map(measure)),
  )
  expect(Math.max(...totalBonuses.filter((tier) => tier.type === type).map((tier) => tier.lv_min))).toBe(best)
})

it('there are enough dragon patterns without a common attribute to fill all holes', () => {
  const worn = new Set<number>()
  const fitting = patterns.filter(({ attributes }) => {
    const isFree = !attributes.some((id) => worn.has(id))
    if (isFree) for (const id of attributes) worn.add(id)
    return isFree
  })
  expect(fitting.length).toBeGreaterThanOrEqual(PATTERN_HOLES)
})
