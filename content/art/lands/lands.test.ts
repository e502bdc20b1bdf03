import { expect, test } from 'vitest'
import { gridCell, isHidden, walkable } from './feet'
import { lands } from './lands'

const { world: _, ...walked } = lands
test.each(Object.entries(walked))('all marked places of the %s can be reached and have room', (_, land) => {
  const reached = walkable(land)
  const room = (digit: string) => {
    const [column, row] = gridCell(land.spots[digit] ?? { x: 0, y: 0 })
    const around = [-2, -1, 0, 1, 2].flatMap((x) => [-2, -1, 0, 1, 2].map((y) => `${[column + x, row + y]}`))
    return around.filter((at) => reached.has(at)).length
  }
  expect(Object.keys(land.spots).filter((digit) => room(digit) < 15)).toEqual([])
})

test('who stands behind a house is hidden, who stands before it is not', () => {
  const { x, y } = lands.town.things.find(({ kind }) => kind === 'temple') ?? { x: 0, y: 0 }
  expect([isHidden(lands.town, x, y - 300), isHidden(lands.town, x, y + 20)]).toEqual([true, false])
})
