import { beforeEach, describe, expect, it } from 'vitest'
import type { AppContext } from '../../app/AppContext'
import type { GameData } from '../../app/GameData'
import { gameData, setApp, setGameData } from '../../core/app'
import { FrameTicker } from '../../core/FrameTicker'
import { createHeadlessPlatform } from '../../platform/headless/createHeadlessPlatform'
import { setPlatform } from '../../platform/Platform'
import { CATEGORYTYPE } from '../types/CategoryType'
import { ComposeTemplateInfo } from './ComposeTemplateInfo'
import { CostTemplateInfo } from './CostTemplateInfo'
import { EquipTemplateInfo } from './EquipTemplateInfo'
import { ItemTemplateInfo } from './ItemTemplateInfo'
import { TemplateRegistry } from './TemplateRegistry'
import { TemplateTableLoader } from './TemplateTableLoader'
import { row, table, tableOf, templateFile } from './templateFile'

let loader: TemplateTableLoader
let ticker: FrameTicker
/** Messages and callbacks of the loader, in order. */
let calls: string[]

beforeEach(() => {
  setPlatform(createHeadlessPlatform())
  calls = []
  ticker = new FrameTicker()
  loader = new TemplateTableLoader()
  const floatMessages = { show: (text: string) => calls.push(text) }
  setApp({ ticker, tipManager: { floatMessages } } as unknown as AppContext)
  const serverTime = { getServerTime: () => 0 }
  const onTemplatesParsed = () => calls.push('parsed')
  setGameData({ templates: new TemplateRegistry(), serverTime, onTemplatesParsed } as unknown as GameData)
})

function start(file: Uint8Array, caller = '') {
  loader.start(
    file,
    () => calls.push(`complete${caller}`),
    (error) => calls.push(String(error)),
  )
}
function load(file: Uint8Array) {
  calls.length = 0
  start(file)
  for (let frame = 0; frame < 20; frame++) ticker.tick(1 / 60)
  return calls
}

const costs = (...ids: number[]) =>
  table(
    19,
    CostTemplateInfo,
    ids.map((id) => row(CostTemplateInfo, { id })),
  )
const items = table(
  6,
  ItemTemplateInfo,
  Array.from({ length: 1200 }, (_, i) => row(ItemTemplateInfo, { templateId: i, category: 1400, sourceText: '酒馆' })),
)
const cost7 = costs(7)
const weapon = table(7, EquipTemplateInfo, [row(EquipTemplateInfo, { templateId: 5000, category: CATEGORYTYPE.WUQI })])
const recipes = table(118, ComposeTemplateInfo, [row(ComposeTemplateInfo, { id: 1, type: 101 })])

describe('TemplateTableLoader', () => {
  it('spreads a large file over several frames, then calls back', () => {
    const { itemTemplateList, costTemplateList } = gameData.templates
    start(templateFile([items, weapon, costs(5)]))
    const parsed = [1, 2, 3].map(() => {
      ticker.tick(1 / 60)
      return itemTemplateList.records.size
    })
    expect(parsed).toEqual([500, 1000, 1201])
    expect(calls).toEqual(['complete', 'parsed'])
    expect(itemTemplateList.getEquipTemplate(5000)).toBeInstanceOf(EquipTemplateInfo)
    expect(itemTemplateList.getItem(1199)).toMatchObject({ templateId: 1199, sourceText: '酒馆' })
    expect(costTemplateList.getCostInfo(5)).toBeDefined()
    ticker.tick(1 / 60)
    expect(calls).toHaveLength(2)
  })

  it.each([
    ['no tables', [], []],
    ['retired tables', [tableOf(62, new Uint8Array(9)), tableOf(85, new Uint8Array())], []],
    ['unknown tables', [tableOf(250, new Uint8Array(9)), cost7, tableOf(4, new Uint8Array())], ['250  4  ']],
    ['a table that is longer than its records', [tableOf(19, new Uint8Array(40)), cost7], []],
  ])('completes a file with %s', (_, tables, unknown) => {
    const messages = unknown.map((types) => `模版表未解析：${types}`)
    expect(load(templateFile(tables))).toEqual([...messages, 'complete', 'parsed'])
    expect(gameData.templates.costTemplateList.records.has(7)).toBe(tables.includes(cost7))
  })

  const good = templateFile([recipes, costs(1, 2)])
  /** The position after the file's header and the first table. */
  const second = 5 + recipes.length
  it.each([
    ['without a header', new Uint8Array(3), 'RangeError'],
    ['that announces more tables than it has', good.with(4, 3), 'RangeError'],
    ['cut off in a record', good.subarray(0, -3), 'Table 19'],
    ['whose record runs past its table', good.with(second + 4, costs(1, 2).length - 6), 'Table 19'],
    ['that announces more records than it has', good.with(second + 5, 0x7f), 'Table 19: 2130706434 records'],
    ['with a negative count', good.with(second + 5, 0xff), 'Table 19: -16777214 records'],
  ])(
    'reports a file %s, keeps the tables before the fault, and can load a good file afterwards',
    (_, file, message) => {
      const recipesNow = () => gameData.templates.composeTemplateList.getType(101)?.length
      expect(load(file)).toEqual([expect.stringContaining(message)])
      expect(recipesNow()).toBe(file.length > 3 ? 1 : undefined)
      expect(load(good)).toEqual(['complete', 'parsed'])
      expect(recipesNow()).toBe(1)
    },
  )

  it('continues when it is started again, and calls back only the last caller', () => {
    const file = templateFile([recipes, items])
    start(file, ' for the first')
    ticker.tick(1 / 60)
    expect(load(file)).toEqual(['complete', 'parsed'])
    expect(gameData.templates.composeTemplateList.getType(101)).toHaveLength(1)
  })
})
