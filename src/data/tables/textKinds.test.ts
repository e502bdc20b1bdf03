import { expect, it } from 'vitest'
import type { GameData } from '../../app/GameData'
import { setGameData } from '../../core/app'
import { ByteArray } from '../../core/ByteArray'
import { type AnyKind, bytesOf, text } from '../../core/kinds'
import { PropertyValueInfo } from '../items/PropertyValueInfo'
import * as kinds from './textKinds'

const read = (kind: AnyKind, source: string) => kind.read(new ByteArray().wrap(bytesOf(text, source)))

it.each<[string, AnyKind, unknown]>([
  ['1,2|3', kinds.intRows, [[1, 2], [3]]],
  ['', kinds.intRows, []],
  ['3,-4', kinds.ints, [3, -4]],
  ['1,10|2,20', kinds.intMap, { 1: 10, 2: 20 }],
  ['甲,乙|丙', kinds.textRows, [['甲', '乙'], ['丙']]],
  [
    '1,2|3,4',
    kinds.points,
    [
      { x: 1, y: 2 },
      { x: 3, y: 4 },
    ],
  ],
  ['一\\n二\\n三', kinds.lines, '一\n二\n三'],
  ['7,50,200|9,1', kinds.propertyValues, [new PropertyValueInfo(7, 50, 200), new PropertyValueInfo(9, 1)]],
])('reads "%s" and writes it back', (source, kind, value) => {
  expect(read(kind, source)).toEqual(value)
  expect(bytesOf(kind, value)).toEqual(bytesOf(text, source))
})

it('uses defaults for missing values', () => {
  expect(read(kinds.points, '')).toEqual([{ x: 0, y: 0 }])
  expect(read(kinds.intText, '')).toBe(0)
  expect(read(kinds.propertyValues, '7|8,5')).toEqual([new PropertyValueInfo(8, 5)])
  expect(read(kinds.propertyEntries, '7|8,5')).toEqual([new PropertyValueInfo(7), new PropertyValueInfo(8, 5)])
  expect(new PropertyValueInfo(7, 29, 300).getPercent()).toBe(9.66)
})

it('reads items with their template and optional values', () => {
  const getItem = (templateId: number) => ({ templateId })
  setGameData({ templates: { itemTemplateList: { getItem } } } as unknown as GameData)
  expect(read(kinds.itemInfos, '8,2,3,14,5,6,1|9')).toMatchObject([
    {
      template: { templateId: 8 },
      count: 2,
      qhLevel: 3,
      equipStage: 14,
      quality: 5,
      starCount: 6,
      isEquipFakeRollProperty: true,
    },
    { template: { templateId: 9 }, count: 0, isEquipFakeRollProperty: false },
  ])
})
