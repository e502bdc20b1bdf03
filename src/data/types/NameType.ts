import { app, gameData } from '../../core/app'
import { CATEGORYTYPE } from './CategoryType'
import { COLORTYPE } from './ColorType'
import { COMMONSTATICTYPE } from './CommonStaticType'
import { horseEquipName, partnerEquipName } from './equipNames'

type Names = readonly string[]

const touxianNames: Names =
  ',无名,行者,执剑,百战,千峰,无常,判官,歌行,隐侠,逍遥,潜龙,香帅,风云,明威,斩影,惑世,武圣,千古'.split(',')

const digits = (before: string) =>
  Object.fromEntries([...'0123456789'].map((digit) => [digit, `${before}${digit}.png`]))
const miss = { m: 'scene/bloodMiss.png' }
const missAndHit = { ...miss, b: 'scene/bloodNum0_hit.png' }
const signs = (plus: number, minus: number) => ({
  '+': `scene/bloodPlus${plus}.png`,
  '-': `scene/bloodPlus${minus}.png`,
})

/** Names and pictures for numbers. */
export const NAMETYPE = {
  /** Begins with state 1. */
  serverStateList: ['新服', '火爆', '推荐', '正常', '维护', '待开服', '拥挤', '', '', '白名单'] as Names,
  /** Begins with rank 1. */
  immortalRankNames: ['无仙位', '散仙', '游仙', '上仙', '星君', '灵君', '真君', '大帝', '圣祖', '天尊'] as Names,
  /** Begins with Monday. */
  weekDayNames: ['星期一', '星期二', '星期三', '星期四', '星期五', '星期六', '星期天'] as Names,
  /** Begins with Sunday. */
  weekStrList: ['周日', '周一', '周二', '周三', '周四', '周五', '周六'] as Names,
  chineseNumerals: ['', ...'一二三四五六七八九十', '十一', '十二', '十三', '十四', '十五'] as Names,
  advanceSystemNames: ['坐骑', '翅膀', '灵童', '灵器', '法阵', '灵羽', '暗器'] as Names,
  advanceSystemShortNames: ['骑', '羽', '侍', '兵', '阵', '盾', '宝'] as Names,
  /** Begins with career 1. Windows show `CAREERSEXTYPE.getCareerName` instead. */
  careerNames: ['逍遥', '玄女'] as Names,
  gemNames: ['', '红宝石', '黄宝石', '紫宝石', '绿宝石', '蓝宝石', '橙宝石'] as Names,
  touxianNames,
  /** Day 1 has index 1. */
  loginGiftDayNames: ['', '绝版称号', '合欢魔铃', '传说戒指', '彼岸灵花', '传说衣服', '九仪神鼎', '永久时装'] as Names,
  clubJobName: ['无', '帮众', '长老', '副帮主', '帮主'] as Names,
  horseEquipName,
  partnerEquipName,
  strengthenName: ['', '凡品', '精良', '无双', '史诗', '造极', '传说', '天工', '洪荒', '神御', '创世'] as Names,

  getImmortalRankName(rank = 1) {
    return this.immortalRankNames[Math.max(1, rank) - 1] ?? ''
  },
  getSelfImmortalRankName() {
    return this.getImmortalRankName(gameData.selfPlayerInfo.immortalRank)
  },
  getTouxianName(rank = 1) {
    return this.touxianNames[Math.max(1, rank)] ?? ''
  },
  getCareerName(career = 0) {
    return this.careerNames[career - 1] ?? ''
  },
  getStrengthenName(grade: number) {
    return this.strengthenName[grade] ?? ''
  },
  getWeekDayName(day: number) {
    return this.weekDayNames[day] ?? ''
  },
  getAdvanceSystemName(style: number) {
    return this.advanceSystemNames[advanceSystems.indexOf(style)] ?? ''
  },
  getAdvanceSystemShortName(style: number) {
    return this.advanceSystemShortNames[advanceSystems.indexOf(style)] ?? ''
  },

  /** Writes a number in Chinese: 35 is 三十五, 10 is 十, 0 is "". Numbers from 100 on stay in digits. */
  toChineseNumber(number: number) {
    if (number < 0 || number > 99) return String(number)
    const tens = Math.floor(number / 10)
    return (tens > 1 ? this.chineseNumerals[tens] : '') + (tens ? '十' : '') + this.chineseNumerals[number % 10]
  },

  // Levels and grades

  formatLevel: (level: number) => `${level}级`,
  /** Writes a level for digit pictures: 100 is "100L", 101 is "1J1L". */
  formatLevelShort(level: number) {
    const tier = Math.floor((level - 1) / 100)
    return tier > 0 ? `${tier}J${((level - 1) % 100) + 1}L` : `${level}L`
  },
  /** Returns the stage of an equipment grade within its group: 1 to 10, or 0 below the first group. */
  getStageInTier: (grade: number) => Math.max(0, ((grade - 4) % 10) + 1),
  getEquipGradeName(grade: number) {
    if (grade <= 1) return '蓝装'
    if (grade === 2) return '至尊'
    if (grade === 3) return '传说'
    return grade > 23 ? '' : `${grade <= 13 ? '神话' : '史诗'}${this.getStageInTier(grade)}阶`
  },
  /** Returns the stage and the star of an advance value, such as "2阶1星". */
  getStageStarText(value: number) {
    if (value < 0) return ''
    const { advanceTemplateList } = gameData.templates
    const star = (value >= 10000 ? Math.floor(value / 10000) : value) - 10
    return app.languagePack.getText(
      'PlayerNoticeManager.text2',
      advanceTemplateList.getStageByStar(star),
      advanceTemplateList.getStarInStage(star),
    )
  },
  getStageIntStr(value: number) {
    if (value < 0) return ''
    const stage = gameData.templates.advanceTemplateList.getStageByStar(value)
    return app.languagePack.getText('PlayerNoticeManager.text30', stage)
  },

  /** Returns a name such as "霸王枪+3x2". If `colored` is true, it has the color of its quality. */
  getDisplayName(colored: boolean, templateId: number, count: number, grade: number, strengthenLevel: number) {
    const template = gameData.templates.itemTemplateList.getItem(templateId)
    if (!template) return ''
    const isEquip = CATEGORYTYPE.isEquipCategory(template.category)
    const level = isEquip && strengthenLevel > 0 ? `+${strengthenLevel}` : ''
    const name = template.name + level + (count > 1 ? `x${count}` : '')
    const quality = isEquip ? COMMONSTATICTYPE.getQualityByStage(grade) : template.quality
    return colored ? COLORTYPE.colorTextByQuality(name, quality) : name
  },

  /** The pictures of the characters, for each style of numbers. */
  numberImageMaps: {
    // Hints on icons, item counts and countdowns
    0: {
      ...digits('number/iconTip_'),
      ':': 'number/iconTip_time.png',
      d: 'number/iconTip_day.png',
      o: 'number/iconTip_open.png',
      a: 'number/iconTip_canAccept.png',
      l: 'number/iconTip_levelopen.png',
      s: 'number/iconTip_secopen.png',
      '.': 'number/iconTip_dot.png',
      W: 'number/iconTip_wan.png',
      X: 'number/iconTip_x.png',
      x: 'number/iconTip_x.png',
      J: 'number/iconTip_jie.png',
      L: 'number/iconTip_level.png',
      R: 'number/iconTip_8dayopen.png',
      F: 'number/iconTip_15dayopen.png',
      A: 'number/iconTip_After.png',
    },
    // Above scene objects
    101: { ...digits('scene/bloodNum3_'), ...miss, ...signs(7, 8) },
    102: { ...digits('scene/bloodNum2_'), ...signs(7, 8) },
    103: { ...digits('scene/bloodNum0_'), ...missAndHit, ...signs(1, 2) },
    104: { ...digits('scene/bloodNum1_'), ...missAndHit, ...signs(3, 4) },
    105: { ...digits('scene/bloodNum4_'), ...missAndHit, ...signs(9, 10) },
    106: {
      ...digits('scene/bloodNum5_'),
      ...missAndHit,
      ...signs(11, 12),
      '%': 'scene/bloodNum5_percent.png',
      e: 'scene/bloodNum5_exp.png',
      '(': 'scene/bloodNum5_parenthesis1.png',
      ')': 'scene/bloodNum5_parenthesis2.png',
      W: 'scene/bloodNum5_W.png',
      Y: 'scene/bloodNum5_Y.png',
      '.': 'scene/bloodNum5_point.png',
    },
    // Rage, buffs
    200: digits('number/number2_'),
    201: digits('scene/bloodNum6_'),
  } as Record<number, Readonly<Record<string, string>>>,
} as const

/** In the same order as their names. */
const advanceSystems: number[] = [
  COMMONSTATICTYPE.style_Horse,
  COMMONSTATICTYPE.style_Cloak,
  COMMONSTATICTYPE.style_Partner,
]
