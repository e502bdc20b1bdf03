import { gameData } from '../../core/app'
import { CAREERSEXTYPE } from './CareerSexType'

/** Added to the id of a figure, this gives its model for windows. */
export const PANEL_FIGURE = 1_000_000
/** Added to the id of a figure, this gives its large presentation figure. */
export const LARGE_FIGURE = 2_000_000

/** Figures and effects that code shows by id. */
export const FIGURETYPE = {
  // On the map
  PORTAL: 1,
  DROP_ITEM: 515,
  DROP_EQUIP: 519,
  DROP_COIN: 520,
  DROP_YB: 521,

  // Around the own role
  MAP_CLICK: 2,
  TASK_SUBMIT_EFFECT: 7,
  /** Shown when a task is accepted. */
  TASK_COMPLETE_EFFECT: 21,
  KILL_STREAK_EFFECT: 40,
  FIRST_LOGIN_GUIDE_EFFECT: 312,
  ROLE_UPLEVEL_EFFECT: 347,
  AUTO_FIGHT: 376,
  AUTO_WALK: 377,
  FIGHT_FIRE: 420,

  // By career
  WEAPON_EFFECT1: 1000,
  WEAPON_EFFECT2: 2000,
  WEAPON_EFFECT3: 3000,
  SHADOW_CAREER1: 111001,
  SHADOW_CAREER2: 131001,
  SHADOW_CAREER3: 151001,
  COMMON_ATTACK1: 544,
  COMMON_ATTACK2: 545,
  COMMON_ATTACK3: 546,

  // Main screen and guide
  FLY_FIGURE_EFFECT: 38,
  FLY_FIGURE_BURST: 39,
  HONGBAO_CLICK_EFFECT: 57,
  GRID_GET_GOODS_EFFECT: 388,
  GUIDE_FUNCTION_OPEN: 410,
  GUIDE_ARROW: 411,
  MAIN_ANGER: 412,
  STRIP_HEAD: 418,
  MAIN_CDEFFECT: 426,
  GUIDE_ICON_OPEN_EFFECT: 543,
  BTN_MID_EFFECT: 549,

  // Windows
  CLAIM_BTN_EFFECT: 8,
  BOARD_DICE: 60,
  LUCKY_RECHARGE_PURPLE_GOODS_EFFECT: 63,
  LUCKY_RECHARGE_RED_GOODS_EFFECT: 65,
  BUTTON_GLOW_EFFECT: 67,
  SWARD_STAR_EFFECT: 292,
  WELFARE_SIGN_EFFECT: 366,
  STRENGTH_ING: 367,
  SUIT_ACTIVE: 368,
  DAILY_BULE_SELETCT: 390,
  DAILY_GERRN_SELETCT: 391,
  DAILY_PURPLE_SELETCT: 392,
  /** The glow of a dragon pattern of quality 4. The next ids are for the next qualities. */
  FUWEN_EFFECT_START: 393,
  LONGWEN_XUNBAO_EFFECT: 395,
  COPY_FLOWER: 397,
  COPY_SUCCESS_STAR1: 398,
  COPY_NEW_RECORD: 399,
  JIAN_GE_CANGET: 413,
  COMBINE_SUCCESS: 417,
  LUCKY_RECHARGE_ZHENFA_EFFECT: 423,
  VIP_CARD_EFFECT: 425,
  SEVENDAY_SELECT_EFFECT: 428,
  LUCKY_RECHARGE_SHIZHUANG_EFFECT: 430,
  LUCKY_RECHARGE_BTN_EFFECT: 431,
  /** The orb of the divine weapon, for the female career and for the male ones. */
  SHEN_BING_BALL_RED_EFFECT: 432,
  SHEN_BING_BALL_BLUE_EFFECT: 433,
  SHEN_BING_SKILL_EFFECT: 434,
  BOOM_EFFECT: 442,
  QIYUAN_EXP: 497,
  QIYUAN_COIN: 498,
  LONG_WEN_RESLOVE: 541,
  WELFARE_SIGN_BOX: 547,
  WELFARE_SIGN_BOX_LIGHT: 548,
  ZHUANZHI_SUCCESS: 556,
  ACTIVITY_SHOW_FIGURE: 10012,

  getFigureTemplate: (id: number) => gameData.templates.figureTemplateList.getFigureTemplate(id),

  /** Returns −1 for unknown careers. */
  getWeaponId(career: number) {
    return byCareer(career, this.WEAPON_EFFECT1, this.WEAPON_EFFECT2, this.WEAPON_EFFECT3)
  },
  getShadowId(career: number) {
    return byCareer(career, this.SHADOW_CAREER1, this.SHADOW_CAREER2, this.SHADOW_CAREER3)
  },
  /** Returns the action with which `DROP_EQUIP` looks like this piece of equipment. */
  getDropAction: ({ category, career }: { category: number; career: number }) => category * 10 + career,
  /** Returns the glow of an item cell, or −1 for common qualities. */
  getItemEffectId: (quality: number) => (quality >= 3 && quality <= 7 ? 59 + quality : -1),
} as const

function byCareer(career: number, first: number, second: number, third: number) {
  const { CAREER1, CAREER2, CAREER3 } = CAREERSEXTYPE
  return career === CAREER1 ? first : career === CAREER2 ? second : career === CAREER3 ? third : -1
}
