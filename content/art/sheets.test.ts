import { expect, test } from 'vitest'
import { actionRows, sheets } from '../tables/figures'
import { world } from '../tables/worldTables'
import { sheetPictures } from './sheets'

const shown = new Map<string, Set<number>>()
for (const { resName, actionRows: rows } of world.figures) {
  const numbers = shown.get(resName) ?? new Set()
  shown.set(resName, numbers)
  const named = new Set(rows.map(([, action]) => action))
  for (const { id, frameNumbers } of actionRows)
    if (named.has(id)) for (const number of frameNumbers) numbers.add(number)
}

test('figures have exactly the pictures that their actions show', () => {
  const faults = Object.entries(sheets).filter(([name, drawing]) => {
    const drawn = new Set(sheetPictures(name, drawing).map(([frame]) => Number(frame.slice(-7, -4))))
    const wanted = shown.get(name) ?? new Set()
    return drawn.size !== wanted.size || [...wanted].some((number) => !drawn.has(number))
  })
  expect(faults.map(([name]) => name)).toEqual([])
})
