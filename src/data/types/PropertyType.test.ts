import { beforeAll, expect, test } from 'vitest'
import type { GameData } from '../../app/GameData'
import { setGameData } from '../../core/app'
import { PropertyValueInfo } from '../items/PropertyValueInfo'
import { HorseStrengthenTemplateInfo } from '../tables/HorseStrengthenTemplateInfo'
import { HorseStrengthenTemplateList } from '../tables/HorseStrengthenTemplateList'
import { PropertyTemplateInfo } from '../tables/PropertyTemplateInfo'
import { PropertyTemplateList } from '../tables/PropertyTemplateList'
import { pairKey } from '../tables/pairKey'
import { StrengthTemplateInfo } from '../tables/StrengthTemplateInfo'
import { StrengthTemplateList } from '../tables/StrengthTemplateList'
import { CATEGORYTYPE } from './CategoryType'
import { COMMONSTATICTYPE } from './CommonStaticType'
import { PROPERTYTYPE } from './PropertyType'

const LEVEL = 3
const line = (id: number, value: number) => new PropertyValueInfo(id, value)
const values = (list: readonly PropertyValueInfo[]) => list.map(({ id, value }) => `${id}:${value}`).join(' ')
const item = (category: number) => ({ qhLevel: LEVEL, template: { category } })

beforeAll(() => {
  const propertyTemplateList = new PropertyTemplateList()
  propertyTemplateList.records.set(1, new PropertyTemplateInfo({ name: '攻击', _fightParam: 33, scoreParam: 33 }))
  propertyTemplateList.records.set(2, new PropertyTemplateInfo({ name: '生命', _fightParam: 250, scoreParam: 100 }))
  const strengthTemplateList = new StrengthTemplateList()
  strengthTemplateList.records.set(LEVEL, new StrengthTemplateInfo({ propertyLst: [[line(1, 5), line(2, 7)], [], []] }))
  const horseStrengthenTemplateList = new HorseStrengthenTemplateList()
  const { style_Horse, style_Partner } = COMMONSTATICTYPE
  for (const type of [style_Horse, style_Partner]) {
    const level = new HorseStrengthenTemplateInfo({ type, level: LEVEL, propertyList: [[line(1, type)]] })
    horseStrengthenTemplateList.records.set(pairKey(type, LEVEL), level)
  }
  const templates = { propertyTemplateList, strengthTemplateList, horseStrengthenTemplateList }
  setGameData({ templates } as unknown as GameData)
})

test('does not round battle power, but rounds scores down', () => {
  expect(PROPERTYTYPE.getBattlePower(1, 150)).toBe(49.5)
  expect(PROPERTYTYPE.getBattlePower(2, 150)).toBe(375)
  expect(PROPERTYTYPE.getOnePropertyScore(1, 150)).toBe(49)
  expect(PROPERTYTYPE.getOnePropertyScore(1, -150)).toBe(-50)
})

test('unknown attributes are worth nothing and are named by their number', () => {
  expect([PROPERTYTYPE.getBattlePower(9, 150), PROPERTYTYPE.getOnePropertyScore(9, 150)]).toEqual([0, 0])
  expect([PROPERTYTYPE.getPropertyName('1'), PROPERTYTYPE.getPropertyName(9)]).toEqual(['攻击', '数据库要导入编号9'])
})

test.each([
  ['players', CATEGORYTYPE.YIFU, '1:15 2:7'],
  ['mounts', CATEGORYTYPE.HORSE_CLAW, '1:13'],
  ['partners', CATEGORYTYPE.PARTNER_MOE, '1:20'],
])('strengthens the equipment of %s by its own table, without changing the records', (_who, category, strengthened) => {
  const base = [line(1, 10)]
  for (let again = 0; again < 2; again++) {
    expect(values(PROPERTYTYPE.getEquipPropertys(item(category), base))).toBe(strengthened)
  }
  expect(values(base)).toBe('1:10')
})

test('the overall score includes strengthening, re-rolls, refining and the effects of gems', () => {
  const clothes = item(CATEGORYTYPE.YIFU)
  const base = [line(2, 10)]
  const rolled = [line(2, 20)]
  expect(PROPERTYTYPE.getEquipBaseScore(base, rolled)).toBe(30)
  const gem = { stoneLevel: 1, stoneTemplate: { propertyList: [line(2, 1000), line(2, 1)] } }
  const score = PROPERTYTYPE.getEquipGenerScore(
    clothes,
    base,
    rolled,
    [line(2, 100)],
    [line(2, 200)],
    [gem, { stoneLevel: 0 }],
  )
  // Strengthening gives ⌊5 × 0.33⌋ + 7.
  expect(score).toBe(30 + 8 + 100 + 200 + 1000)
})
