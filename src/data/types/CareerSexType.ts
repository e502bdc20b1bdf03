import { COMMONSTATICTYPE } from './CommonStaticType'

const {
  style_Fashion,
  style_ShenBing,
  style_Horse,
  style_Cloak,
  style_Sword,
  style_Garniture,
  style_Partner,
  style_Dog,
} = COMMONSTATICTYPE

/** The playable careers, with their names by career level. */
const careers: Record<number, { names: readonly string[]; actionStart: number }> = {
  1: { names: ['长枪手', '银枪师', '魂枪使', '奔雷枪英', '雁翎铁骑', '霸王枪神'], actionStart: 400 },
  2: { names: ['重炮手', '龙炮手', '飞龙师', '皇家都统', '神火炮将', '霹雳雷神'], actionStart: 500 },
  3: { names: ['弓箭手', '御风者', '云射手', '飞羽射手', '凤舞箭侠', '轩辕射手'], actionStart: 600 },
}

/** By style type, for careers 1 to 3. */
const figures: Record<number, readonly number[]> = {
  [style_Fashion]: [110801, 120801, 130801],
  [style_ShenBing]: [110001, 120001, 130001],
  [style_Cloak]: [50001, 50101, 50201],
  [style_Sword]: [40001, 40101, 40201],
}
const fashions: Record<number, readonly number[]> = {
  [style_ShenBing]: [161001, 161002, 161003],
  [style_Horse]: [164001, 164001, 164001],
  [style_Cloak]: [162001, 162002, 162003],
  [style_Sword]: [170001, 170011, 170021],
  [style_Garniture]: [180001, 180011, 180021],
  [style_Partner]: [163001, 163001, 163001],
  [style_Dog]: [165001, 165001, 165001],
}

export const CAREERSEXTYPE = {
  /** All careers. */
  CAREER0: 0,
  /** Spear, male. */
  CAREER1: 1,
  /** Cannon, male. */
  CAREER2: 2,
  /** Bow, female. */
  CAREER3: 3,
  BOY: 1,
  GIRL: 2,

  isMale(career?: number) {
    return career !== this.CAREER3
  },
  getSexValue(career?: number) {
    return this.isMale(career) ? this.BOY : this.GIRL
  },
  getSexName(sex: number) {
    return sex === this.BOY ? '男' : '女'
  },
  getCareerName(career: number, careerLevel: number) {
    return career === this.CAREER0 ? '通用' : (careers[career]?.names[careerLevel] ?? '未定义的职业')
  },

  // Pictures. A career level that the server has not sent yet is −1.
  getHeadSquarePath: (career: number, careerLevel = 0) =>
    `mianHeadView/headSquare${career}${Math.max(0, careerLevel)}.png`,
  getPortraitPath: (career: number, careerLevel: number) =>
    `mianHeadView/headViewImg${Math.max(0, careerLevel)}${career}.png`,
  getNameSignPath: (career: number, careerLevel: number) =>
    `mianHeadView/headName${Math.max(0, careerLevel)}${career}.png`,

  /** Returns the default figure of a style, or −1 if there is none. */
  getDefaulFigureId: (career: number, style: number) => figures[style]?.[career - 1] ?? -1,
  /** Returns the first look of a newly unlocked upgrade system, or −1 if there is none. */
  getDefaulFashionId: (career: number, style: number) => fashions[style]?.[career - 1] ?? -1,
  /** Returns the number at which the career's own pictures of an action begin. */
  getActionStartIndex: (career: number | string) => careers[Number(career)]?.actionStart ?? 0,
} as const
