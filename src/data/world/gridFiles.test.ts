import { hexToBytes } from '@noble/hashes/utils.js'
import { deflateSync } from 'fflate'
import { describe, expect, it } from 'vitest'
import { bytesOf } from '../../core/kinds'
import { gridFile, oldGridFile, readGridFile } from './gridFiles'
import { TILE } from './MapGridData'
import type { MapCell } from './SceneMapValue'

const hex = (text: string) => hexToBytes(text.replace(/\s/g, ''))
/** 1000 by 600 pixels are two by two tiles, whatever size the cells cover. */
const head = '00000007 000003e8 00000258 0002 0001'
const grid = {
  id: 7,
  width: 1000,
  height: 600,
  tileMask: [
    [0, 1],
    [-1, 0],
  ],
}

describe('a grid file', () => {
  it('lists cells and tiles row by row', () => {
    const file = hex(`${head} 01 14 0009 02 46 0003 0000 00 01 ff 00`)
    const cells = [
      [
        { gridType: 1, areaType: 20, otherType: 9 },
        { gridType: 2, areaType: 70, otherType: 3 },
      ],
    ]
    expect(readGridFile(file, false)).toMatchObject({ ...grid, cells, regionColumns: 2, regionRows: 2 })
    expect(bytesOf(gridFile, { ...grid, cells })).toEqual(file)
  })

  it('of an older map is compressed and lists tiles column by column', () => {
    const file = hex(`${head} 2710 55f0 0000 00 ff 01 00`)
    const cells = [[{ value: 10_000 }, { value: 22_000 }]]
    expect(readGridFile(deflateSync(file), true)).toMatchObject({ ...grid, cells })
    expect(bytesOf(oldGridFile, { ...grid, cells })).toEqual(file)
  })

  it.each([
    ['ends early', `${head} 01 14 0009`],
    ['has negative counts', '00000007 000003e8 00000258 ffff ffff 0000 00000000'],
    ['has no height', '00000007 7fffffff 00000000 0000 0000 0000'],
  ])('that %s is rejected', (_, file) => {
    expect(() => readGridFile(hex(file), false)).toThrow(RangeError)
  })
})

describe('a cell', () => {
  const questions = ['isStandable', 'isWalkableGround', 'isJumpArea', 'isMasked', 'isInSwim', 'isSafeArea'] as const
  const answersOf = (cell: MapCell) => questions.filter((question) => cell[question]()).join(' ')

  it.each([
    [0, 0, 0, ''],
    [1, 0, 0, 'isStandable isWalkableGround'],
    [2, 70, 0, 'isStandable isJumpArea isMasked'],
    [0, 70, 0, 'isStandable isJumpArea'],
    [1, 20, 9, 'isStandable isWalkableGround isInSwim isSafeArea'],
  ])('with ground %i, area %i and other type %i', (gridType, areaType, otherType, answers) => {
    const file = bytesOf(gridFile, { ...grid, cells: [[{ gridType, areaType, otherType }]] })
    const cell = readGridFile(file, false).getCellAt(39, 39)
    expect(answersOf(cell)).toBe(answers)
    expect(cell.getOtherType()).toBe(otherType)
  })

  it.each([
    [999, ''],
    [1000, 'isStandable isJumpArea'],
    [10_999, 'isStandable isWalkableGround'],
    [12_000, 'isStandable'],
    [21_000, 'isStandable isJumpArea isMasked'],
    [65_535, 'isStandable'],
  ])('of an older map with the value %i', (value, answers) => {
    const file = deflateSync(bytesOf(oldGridFile, { ...grid, cells: [[{ value }]] }))
    expect(answersOf(readGridFile(file, true).getCellAt(0, 0))).toBe(answers)
  })

  it('outside the map allows nothing and has no tiles', () => {
    const open = { gridType: 1, areaType: 0, otherType: 0 }
    const map = readGridFile(bytesOf(gridFile, { ...grid, cells: [[open, open]] }), false)
    const isOpen = ([x = 0, y = 0]: number[]) => map.getCellAt(x, y).isStandable()
    expect(
      [
        [79, 39],
        [-1, 0],
        [0, -1],
        [80, 0],
        [0, 40],
      ].map(isOpen),
    ).toEqual([true, false, false, false, false])
    const tiles = [map.getTileType(0, 1), map.getTileType(2, 0), map.getTileType(0, -1)]
    expect(tiles).toEqual([TILE.png, TILE.none, TILE.none])
  })
})
