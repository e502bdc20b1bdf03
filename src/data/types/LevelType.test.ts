import { expect, test, vi } from 'vitest'
import type { AppContext } from '../../app/AppContext'
import type { GameData } from '../../app/GameData'
import { setApp, setGameData } from '../../core/app'
import { CostTemplateInfo } from '../tables/CostTemplateInfo'
import { CostTemplateList } from '../tables/CostTemplateList'
import { OpenLevelTemplateList } from '../tables/OpenLevelTemplateList'
import { COLORTYPE } from './ColorType'
import { COMMONSTATICTYPE } from './CommonStaticType'
import { LEVELTYPE } from './LevelType'
import { PANELTABTYPE } from './PanelTabType'

const costTemplateList = new CostTemplateList()
const templates = { costTemplateList, openLevelTemplateList: new OpenLevelTemplateList() }
const ownLevel = (level: number) => setGameData({ templates, selfPlayerInfo: { level } } as unknown as GameData)

test('an upgrade system is unlocked at its built-in level until the tables are loaded', () => {
  ownLevel(1)
  const levelOf = (style: number) => LEVELTYPE.getUpgSysActiveLevel(style)
  const { style_Partner, style_Dog, style_Fashion } = COMMONSTATICTYPE
  expect([levelOf(style_Partner), levelOf(style_Dog), levelOf(style_Fashion)]).toEqual([50, 60, 0])
  costTemplateList.records.set(29, new CostTemplateInfo({ value: 55 }))
  expect(levelOf(style_Partner)).toBe(55)
})

test('shows high levels as peak levels', () => {
  expect([LEVELTYPE.getLevel(370), LEVELTYPE.getLevel(371), LEVELTYPE.getLevel(700)]).toEqual([370, '巅峰1', '巅峰330'])
})

test('keeps windows closed below their level, and explains it on request', () => {
  const show = vi.fn()
  setApp({ tipManager: { floatMessages: { show } } } as unknown as AppContext)
  ownLevel(34)
  expect(PANELTABTYPE.canOpenPanelByID(PANELTABTYPE.rolePet)).toBe(false)
  expect(show).not.toHaveBeenCalled()
  expect(PANELTABTYPE.checkSingleOpenLv([PANELTABTYPE.rolePet])).toBe(false)
  expect(show).toHaveBeenCalledExactlyOnceWith('玩家等级35级开放，请加油升级哦！', COLORTYPE.red)
  expect(PANELTABTYPE.checkSingleOpenLv([PANELTABTYPE.role, PANELTABTYPE.rolePet])).toBe(true)
  expect(PANELTABTYPE.checkSingleOpenLv()).toBe(true)
  ownLevel(35)
  expect(PANELTABTYPE.canOpenPanelByID(PANELTABTYPE.rolePet)).toBe(true)
})
