import { beforeAll, expect, test } from 'vitest'
import type { AppContext } from '../../app/AppContext'
import type { GameData } from '../../app/GameData'
import { setApp, setGameData } from '../../core/app'
import { LanguagePack } from '../language/LanguagePack'
import { AdvanceTemplateList } from '../tables/AdvanceTemplateList'
import { ItemTemplateInfo } from '../tables/ItemTemplateInfo'
import { ItemTemplateList } from '../tables/ItemTemplateList'
import { CATEGORYTYPE } from './CategoryType'
import { NAMETYPE } from './NameType'

beforeAll(() => {
  const itemTemplateList = new ItemTemplateList()
  itemTemplateList.records.set(1, new ItemTemplateInfo({ name: '金疮药', category: CATEGORYTYPE.EXP_DRUG, quality: 3 }))
  itemTemplateList.records.set(2, new ItemTemplateInfo({ name: '霸王枪', category: CATEGORYTYPE.WUQI, quality: 2 }))
  const templates = { itemTemplateList, advanceTemplateList: new AdvanceTemplateList() }
  setGameData({ templates } as unknown as GameData)
  setApp({ languagePack: new LanguagePack() } as AppContext)
})

test.each([
  [0, ''],
  [7, '七'],
  [10, '十'],
  [12, '十二'],
  [20, '二十'],
  [35, '三十五'],
  [99, '九十九'],
  [100, '100'],
])('writes %i as %s', (number, text) => expect(NAMETYPE.toChineseNumber(number)).toBe(text))

test.each([
  [100, '100L'],
  [101, '1J1L'],
  [200, '1J100L'],
  [250, '2J50L'],
])('writes level %i as %s for digit pictures', (level, text) => expect(NAMETYPE.formatLevelShort(level)).toBe(text))

test.each([
  [0, '蓝装'],
  [3, '传说'],
  [4, '神话1阶'],
  [13, '神话10阶'],
  [14, '史诗1阶'],
  [23, '史诗10阶'],
  [24, ''],
])('names equipment of grade %i %s', (grade, name) => expect(NAMETYPE.getEquipGradeName(grade)).toBe(name))

test.each([
  [15, '1阶5星'],
  [10, '0阶0星'],
  [21, '2阶1星'],
  [250000, '2阶5星'],
  [-1, ''],
])('writes the advance value %i as %s', (value, text) => expect(NAMETYPE.getStageStarText(value)).toBe(text))

test('names items with level and count, in the color of their quality or grade', () => {
  expect(NAMETYPE.getDisplayName(true, 1, 5, 0, 3)).toBe('[0x245ebd]金疮药x5[-]')
  expect(NAMETYPE.getDisplayName(true, 2, 1, 5, 3)).toBe('[0xff7200]霸王枪+3[-]')
  expect(NAMETYPE.getDisplayName(false, 2, 2, 5, 0)).toBe('霸王枪x2')
})

test('the first rank means that there is none', () => {
  expect([NAMETYPE.getImmortalRankName(), NAMETYPE.getImmortalRankName(0)]).toEqual(['无仙位', '无仙位'])
  expect([NAMETYPE.getTouxianName(0), NAMETYPE.getTouxianName(18), NAMETYPE.getTouxianName(19)]).toEqual([
    '无名',
    '千古',
    '',
  ])
})
