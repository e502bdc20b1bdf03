import { beforeEach, describe, expect, it } from 'vitest'
import type { AppContext } from '../../app/AppContext'
import type { GameData } from '../../app/GameData'
import { setApp, setGameData } from '../../core/app'
import { LanguagePack } from '../language/LanguagePack'
import { TemplateRegistry } from '../tables/TemplateRegistry'
import { fill } from '../tables/templateFile'
import { CAREERSEXTYPE } from './CareerSexType'
import { CATEGORYTYPE, QUICKUSETYPE } from './CategoryType'
import { CHANNELTYPE } from './ChannelType'
import { COLORTYPE } from './ColorType'
import { COMMONSTATICTYPE } from './CommonStaticType'
import { COPYTYPE } from './CopyType'
import { DIRECTTYPE } from './DirectType'
import { FIGURETYPE } from './FigureType'
import { ICONPATHTYPE } from './IconPathType'
import { LEVELTYPE } from './LevelType'
import { MAPTYPE } from './MapType'
import { NXFRAMELAYERTYPE } from './NxFrameLayerType'
import { PANELTABTYPE } from './PanelTabType'
import { POPUPTYPE } from './PopUpType'
import { PROPERTYTYPE } from './PropertyType'
import { RELIVETYPE } from './ReliveType'
import { SOUNDTYPE } from './SoundType'
import { TASKTYPE } from './TaskType'

// Maps with bosses
const WORLD = 3001
const VOID = 3002
const HOME = 3003

let templates: TemplateRegistry
let data: { currentMapId: number; copyInfo: object; warInfo: object; selfPlayerInfo: object }

beforeEach(() => {
  templates = new TemplateRegistry()
  const bosses = [WORLD, VOID, HOME].map((mapID, i) => ({ bossID: i, bossType: i + 1, mapID }))
  fill(templates.bossTemplateList, [...bosses, { bossID: 9, bossType: 3, mapID: VOID }])
  data = {
    currentMapId: 1,
    copyInfo: { copyId: 0, needCountDown: true },
    warInfo: { sceneCleared: true },
    selfPlayerInfo: { level: 1 },
  }
  setGameData({ templates, ...data } as unknown as GameData)
  const descriptionTable = { getDescription: (key: string) => key }
  const ticker = { framesPerSecond: 60 }
  setApp({ languagePack: new LanguagePack(), descriptionTable, ticker } as unknown as AppContext)
})
const be = (change: Partial<typeof data>) => setGameData({ templates, ...data, ...change } as unknown as GameData)

/** A rule, and the numbers for which it is true. The tests also try numbers close to its limits. */
type Rule = [rule: (id: number) => unknown, ids: number[]]
const holds = (all: readonly number[], [rule, ids]: Rule) => expect(all.filter(rule)).toEqual(ids)
/** Like `holds`, for rules with few exceptions. */
const holdsBut = (all: readonly number[], [rule, ids]: Rule) => expect(all.filter((id) => !rule(id))).toEqual(ids)

describe('dungeons', () => {
  const copies = [0, 50000, 50001, 50999, 51000, 69999, 70000, 70003, 70010, 72001, 73001, 75001, 79999]
  const wars = [80000, 80001, 80002, 80032, 80035, 89999]
  const all = [...copies, ...wars, 90000]

  it.each<Rule>([
    [(id) => COPYTYPE.isCommonCopy(id), [50001, 50999]],
    [(id) => COPYTYPE.isCopy(id), [70000, 70003, 70010, 72001, 73001, 75001, 79999]],
    [(id) => COPYTYPE.isWar(id), wars],
    [(id) => COPYTYPE.isWarJianGe(id), [80001]],
    [(id) => COPYTYPE.canRide(id), [70010, 80002]],
    [(id) => COPYTYPE.isNeedChangeAreaType(id), [70003, 80002]],
    [(id) => COPYTYPE.isShowOtherPlayerEffect(id), [80032, 80035]],
    [(id) => COPYTYPE.isLookHiddenCopy(id), [80001, 80035]],
    [(id) => COPYTYPE.getCampIconPath(id, 1), [80002]],
  ])('%s is true in %j', (...rule) => holds(all, rule))

  it.each<Rule>([
    [(id) => COPYTYPE.isCheckEnterTime(id), [72001, 75001]],
    [(id) => COPYTYPE.canAutoAfk(id), [80035]],
    [(id) => COPYTYPE.isAutoAfkOnEnter(id), [80035]],
    [(id) => COPYTYPE.canShowRelivePanel(id), [80032, 80035]],
    [(id) => COPYTYPE.canClickPlayer(id), [80035]],
    [(id) => COPYTYPE.isCantBossHeadView(id), [80032]],
    [(id) => COPYTYPE.isCantPlayerHeadView(id), [80032, 80035]],
    [(id) => COPYTYPE.isBeforeCountDown(id), [50001, 50999, 73001]],
  ])('%s is false in %j', (...rule) => holdsBut(all, rule))

  it.each([
    [70010, 'copy_exit_1004'],
    [70001, 'copy_exit_1002'],
    [50001, 'copy_exit_1002'],
    [80001, 'copy_exit_1003'],
    [90000, ''],
  ])('asks before leaving %i: %j', (id, text) => expect(COPYTYPE.getExitTip(id)).toBe(text))

  it('count down only outside of boss maps, if the server wants it and the scene is cleared', () => {
    be({ currentMapId: WORLD })
    expect([COPYTYPE.isAutoAfkOnEnter(70001), COPYTYPE.isBeforeCountDown(70001)]).toEqual([false, false])
    be({ copyInfo: { needCountDown: false } })
    expect(COPYTYPE.isBeforeCountDown(70001)).toBe(false)
    be({ warInfo: { sceneCleared: false } })
    expect(COPYTYPE.isBeforeCountDown(70001)).toBe(false)
  })

  it('have camp flags, tabs and groups of tabs', () => {
    expect([1, 2, 3].map((camp) => COPYTYPE.getCampIconPath(80002, camp))).toEqual([
      'iconNew/ui_flagIcon2.png',
      'iconNew/ui_flagIcon1.png',
      undefined,
    ])
    const tabs = [70001, 70002, 70005, 70010, 72001, 80001].map((id) => [
      PANELTABTYPE.getCopyPanelTypeByCopyID(id),
      PANELTABTYPE.getCopyPanelGroupByCopyID(id),
    ])
    expect(tabs).toEqual([
      [711, 710],
      [712, 710],
      [713, 710],
      [751, 750],
      [752, 750],
      [undefined, 710],
    ])
  })
})

describe('maps', () => {
  const all = [1, 1001, 1002, 1005, WORLD, VOID, HOME, 9000, 9002, 9007]

  it.each<Rule>([
    [(id) => MAPTYPE.isBornMap(id), [9002]],
    [(id) => MAPTYPE.isBossMap(id), [WORLD, VOID, HOME]],
    [(id) => MAPTYPE.isWordBossMap(id), [WORLD]],
    [(id) => MAPTYPE.isBossHomeMap(id), [VOID, HOME]],
    [(id) => MAPTYPE.isTianJiMap(id), [VOID]],
    [(id) => MAPTYPE.isNeedChangeAreaType(id), [WORLD, VOID, HOME]],
    [(id) => MAPTYPE.skipAreaRefresh(id), [1005, 9007]],
  ])('%s is true on %j', (...rule) => holds(all, rule))

  it.each<Rule>([
    [(id) => MAPTYPE.canAttack(id), [9000]],
    [(id) => MAPTYPE.canShowPet(id), [9007]],
    [(id) => MAPTYPE.isShowDog(id), [9007]],
    [(id) => MAPTYPE.isNeedBorderLimit(id), [9007]],
  ])('%s is false on %j', (...rule) => holdsBut(all, rule))

  it('have preferred targets and types of bosses, and can belong to the sports battle', () => {
    fill(templates.mapTemplateList, [{ mapId: 1002, selectTargetList: [2, 8] }])
    const seen = [1001, 1002].map((currentMapId) => {
      be({ currentMapId })
      return [MAPTYPE.getTargetPriority(), MAPTYPE.getIsPersonalPVPReady(), MAPTYPE.getIsPersonalPVPFight()]
    })
    expect(seen).toEqual([
      [[4], true, false],
      [[2, 8], false, true],
    ])
    expect([WORLD, VOID, HOME, 1].map((id) => MAPTYPE.getBossTypeOfMap(id))).toEqual([1, 2, 3, 0])
  })
})

describe('items', () => {
  const worn = [0, 1, 5, 6, 8, 9, 10, 100, 101]
  const others = [1040, 1041, 1046, 1047, 1050, 1051, 1056, 1057, 1419, 1420, 1421, 2210, 2221, 2235]
  const patterns = [1199, 1200, 1307, 1308, 1343, 1350, 1351, 1353, 1354]
  const all = [...worn, ...others, ...patterns]

  it.each<Rule>([
    [(category) => CATEGORYTYPE.isTotalEquip(category), [1, 5, 6, 8, 9, 10, 100, 1041, 1046, 1051, 1056]],
    [(category) => CATEGORYTYPE.isHorseBag(category), [1041, 1046, 1047]],
    [(category) => CATEGORYTYPE.isPartnerBag(category), [1051, 1056, 2221]],
    [(category) => CATEGORYTYPE.isPartnerDevelop(category), [2210]],
    [(category) => CATEGORYTYPE.isStoneCategory(category), [1419, 1420]],
    [(category) => CATEGORYTYPE.isLongWen(category), [1200, 1307, 1343, 1351, 1353]],
    [(category) => CATEGORYTYPE.hasSuitInfo(category), [1, 5, 6, 8]],
    [(category) => CATEGORYTYPE.hasSuitInfoII(category) === 1, [1, 5]],
    [(category) => CATEGORYTYPE.getSuitType(category) === 2, [1, 5]],
  ])('%s is true for %j', (...rule) => holds(all, rule))

  it.each([
    [1420, '宝石'],
    [1431, '道具'],
    [3001, '宝箱'],
    [2050, '药水'],
    [2200, '材料'],
    [1200, '龙纹'],
    [1343, '随机龙纹'],
    [1352, '龙纹魔晶'],
    [9002, 'BOSS之家'],
    [10, ''],
  ])('of category %i have the name %j', (category, name) => expect(CATEGORYTYPE.getGoodsItemType(category)).toBe(name))

  it.each([
    ['urgent', CATEGORYTYPE.WUQI, [0, 0, 0, 0, 0, 0, 100]],
    ['offlineCard', CATEGORYTYPE.GUAJICARD, []],
    ['title', CATEGORYTYPE.TITLE, []],
    ['fashion', CATEGORYTYPE.FASHION, []],
    ['equip', 100, []],
    ['goods', CATEGORYTYPE.EXP_DRUG, []],
  ] as const)('are offered as %s', (kind, category, effectParams) => {
    expect(CATEGORYTYPE.getQuickUseTypeByCategoryId({ category, effectParams })).toBe(QUICKUSETYPE[kind])
  })
})

/** A function, and its results for some numbers. */
type Answers = [rule: (value: number) => unknown, answers: Record<number, unknown>]

it.each<Answers>([
  // Items
  [(category) => CATEGORYTYPE.getEquipPartName(category), { 9: '副手', 1043: '兽甲', 1056: '灵锁' }],
  [
    (category) => CATEGORYTYPE.getEquipIconNameByCareer(2, category),
    {
      3: 'equipIcon/equip23.png',
      7: 'equipIcon/equip07.png',
      9: 'equipIcon/equip29.png',
      10: 'equipIcon/equip210.png',
      12: 'equipIcon/equip012.png',
    },
  ],
  [(stage) => COMMONSTATICTYPE.getQualityByStage(stage), { 0: 2, 1: 2, 2: 3, 3: 4, 4: 5, 13: 5, 14: 6, 23: 6, 24: 2 }],
  [(quality) => FIGURETYPE.getItemEffectId(quality), { 2: -1, 3: 62, 7: 66, 8: -1 }],
  [(quality) => COLORTYPE.getColorByQuality(quality), { 1: 0xd330b0, 2: 0x04c416, 6: 0xe62e2e, 9: 0xd330b0 }],
  [(quality) => COLORTYPE.getColorNameByQuality(quality), { 1: '不存在当前品质的颜色', 4: '紫色' }],
  [(quality) => COLORTYPE.getColorNameByQuality2(quality), { 1: '不存在当前品质的颜色', 4: '紫' }],
  [(id) => PROPERTYTYPE.isStarProperty(id), { 13: true, 14: false }],
  [(id) => PROPERTYTYPE.isStarPropertyII(id), { 13: false, 48: true }],
  [(id) => PROPERTYTYPE.isPartnerStarProperty(id), { 13: false, 17: true }],
  [(id) => PROPERTYTYPE.isSpecilProperty(id), { 35: false, 36: true, 37: true, 38: false }],

  // Careers
  [(career) => CAREERSEXTYPE.isMale(career), { 0: true, 2: true, 3: false, 4: true }],
  [(career) => CAREERSEXTYPE.getSexValue(career), { 1: 1, 3: 2 }],
  [(sex) => CAREERSEXTYPE.getSexName(sex), { 1: '男', 2: '女' }],
  [(level) => CAREERSEXTYPE.getCareerName(2, level), { 0: '重炮手', 5: '霹雳雷神', 6: '未定义的职业' }],
  [(career) => CAREERSEXTYPE.getCareerName(career, 4), { 0: '通用', 3: '凤舞箭侠', 7: '未定义的职业' }],
  [(style) => CAREERSEXTYPE.getDefaulFigureId(3, style), { 1: 130801, 2: 130001, 3: -1, 4: 50201, 5: 40201 }],
  [(style) => CAREERSEXTYPE.getDefaulFashionId(2, style), { 1: -1, 2: 161002, 3: 164001, 5: 170011, 15: 165001 }],
  [(career) => CAREERSEXTYPE.getActionStartIndex(career), { 0: 0, 1: 400, 3: 600, 4: 0 }],
  [(career) => FIGURETYPE.getWeaponId(career), { 0: -1, 1: 1000, 2: 2000, 3: 3000, 4: -1 }],
  [(career) => FIGURETYPE.getShadowId(career), { 0: -1, 1: 111001, 2: 131001, 3: 151001 }],

  // Directions
  [(direction) => DIRECTTYPE.getDegreeByDir(direction), { 1: 135, 2: 0, 3: 45, 6: -135, 8: -45, 9: 0 }],
  [(direction) => DIRECTTYPE.isLeftward(direction), { 1: true, 4: true, 6: true, 7: false }],
  [(direction) => DIRECTTYPE.isUpward(direction), { 1: true, 2: true, 3: true, 4: false }],
  [(direction) => NXFRAMELAYERTYPE.getDefaultIndexs(direction), { 3: [2, 3, 1, 4, 5], 8: [4, 5, 1, 3, 2] }],

  // Levels before the tables are loaded, and upgrade systems
  [(style) => LEVELTYPE.getUpgSysActiveLevel(style), { 1: 0, 2: 10, 3: 70, 4: 150, 5: 90, 10: 50, 15: 60 }],
  [(style) => COMMONSTATICTYPE.hasBigShowFigure(style), { 1: false, 2: true, 3: false, 4: true, 5: true, 7: true }],
  [(style) => SOUNDTYPE.getStyleSoundId(style), { 2: -1, 3: 2101, 4: 2102, 5: 2104, 10: 2105 }],

  // Ranks, chat and tasks
  [
    (rank) => COLORTYPE.getColorStrByTouxianLvel(rank),
    {
      1: '0xd330b0',
      2: '0x04c416',
      4: '0x04c416',
      5: '0x245ebd',
      19: '0xFFFF00',
      20: '0xd330b0',
    },
  ],
  [(channel) => CHANNELTYPE.getIconPath(channel), { 7: undefined, 901: undefined, 902: 'flagNew/ui_flag1.png' }],
  [
    (type) => TASKTYPE.getTaskColor(type),
    {
      1: COLORTYPE.yellow,
      2: COLORTYPE.blue,
      3: COLORTYPE.orange,
      4: COLORTYPE.orange,
      5: COLORTYPE.blue,
      7: COLORTYPE.purple,
      8: COLORTYPE.blue,
      13: COLORTYPE.yellow,
    },
  ],

  // Pictures
  [(category) => ICONPATHTYPE.getStonePath(category), { 5: 'iconNew/stoneType_2.png', 6: 'iconNew/stoneType_1.png' }],
  [(place) => ICONPATHTYPE.getPathBoxStage(place).slice(-5, -4), { 0: '1', 1: '5', 3: '3', 4: '2', 10: '2', 11: '1' }],
])('%s returns %j', (rule, answers) => {
  const seen = Object.keys(answers).map((value) => [value, rule(Number(value))])
  expect(Object.fromEntries(seen)).toEqual(answers)
})

it.each([
  [[[1, 10, 10]], false],
  [[[3, 10, 10]], false],
  [[[1, 5, 10]], true],
  [[[2, 30, 30]], true],
  [
    [
      [1, 10, 10],
      [2, 0, 30],
    ],
    true,
  ],
])('shows buttons for the revival options %j: %s', (options, hasButtons) => {
  expect(RELIVETYPE.showBtnPanel(options)).toBe(hasButtons)
})

it('red dots are unlocked with their tab', () => {
  fill(templates.openLevelTemplateList, [{ id: PANELTABTYPE.weaponStrength, openLv: 20 }])
  const areOpen = () => [POPUPTYPE.WEAPON_STRENGTH, POPUPTYPE.CLUB_HONGBAO].map((kind) => POPUPTYPE.isLevelOpen(kind))
  expect([POPUPTYPE.getPopListByPanelId(POPUPTYPE.CLUB_HONGBAO), areOpen()]).toEqual([0, [false, true]])
  be({ selfPlayerInfo: { level: 20 } })
  expect(areOpen()).toEqual([true, true])
})

it('reads levels and waiting times from the cost table', () => {
  const rows = Array.from({ length: 360 }, (_, id) => ({ id, value: id, value2: 1000 + id }))
  fill(templates.costTemplateList, rows)
  expect([2, 3, 4, 5, 10].map((style) => LEVELTYPE.getUpgSysActiveLevel(style))).toEqual([28, 32, 37, 57, 29])
  expect(LEVELTYPE.createClubLevel).toBe(159)
  const { getSelfSeeLevel, getAllSeeLevel, getChatCD, tabChannelList } = CHANNELTYPE
  const rules = tabChannelList.map((channel) => [getSelfSeeLevel(channel), getAllSeeLevel(channel), getChatCD(channel)])
  const none = [undefined, undefined, undefined]
  expect(rules).toEqual([
    none,
    [350, 351, 1351],
    [352, 353, 1353],
    none,
    [358, 359, 1359],
    [354, 355, 1355],
    [356, 357, 1357],
  ])
})

it('the name of a skill shrinks in about a quarter of a second', () => {
  const { skillNameScaleList } = COMMONSTATICTYPE
  expect([skillNameScaleList.length, skillNameScaleList.indexOf(1)]).toEqual([64, 16])
})
