import { gameData } from '../../core/app'
import { PANELTABTYPE } from './PanelTabType'

/** The kinds of red dots. A dot on the screen can show the sum of several kinds. */
export const POPUPTYPE = {
  ALL: 0,

  // Forging and bosses
  WEAPON_STRENGTH: 1,
  BOSS_WORLD: 2,
  WEAPON_STONE: 3,
  WEAPON_SUIT: 4,
  WEAPON_XILIAN: 5,

  // Friends and mail
  SHEJIAO_FRIEND: 6,
  SHEJIAO_MAIL: 7,

  // Divine weapon
  SHENBING_CuiLian: 8,
  SHENBING_HuanHua: 9,
  SHENBING_LongWen: 10,

  // Appearance
  FASHION_CLOTH: 11,
  FASHION_WEAPON: 12,
  FASHION_HORSE: 13,
  FASHION_WIND: 14,
  FASHION_SWORD: 15,
  FASHION_FOOT: 16,
  FASHION_PET: 20,
  FASHION_DOG: 25,
  FASHION_GARNITURE: 26,

  // Welfare
  WELFARE_SIGN: 30,
  WELFARE_LEVEL: 31,
  WELFARE_QIYUAN: 32,
  WELFARE_CONVERT: 33,

  // Private chat
  SHEJIAO_SILIAO: 40,

  // Guild
  CLUB_HONGBAO: 41,
  CLUB_MEMBERAPPLY: 42,
  CLUB_WELFARE: 43,
  CLUB_LEVELUP: 44,
  CLUB_GONGFA: 45,
  CLUB_ZBGETREWARD: 46,
  CLUB_ZBGETWINALLOT: 47,
  CLUB_ZBGETENDALLOT: 48,
  CLUB_ZBISSTARTING: 49,

  // Wardrobes
  FASHION_CLOTH_CLOSET: 51,
  FASHION_WEAPON_CLOSET: 52,
  FASHION_HORSE_CLOSET: 53,
  FASHION_WIND_CLOSET: 54,
  FASHION_SWORD_CLOSET: 55,
  FASHION_FOOT_CLOSET: 56,
  FASHION_PET_CLOSET: 70,
  FASHION_DOG_CLOSET: 75,
  FASHION_GARNITURE_CLOSET: 76,

  // Daily activities
  DAILY_BIZUO: 61,
  DAILY_LIMIACTIVITY: 62,
  DAILY_REVOERRES: 63,
  DAILY_COPY_FREE: 64,

  // Open-server activities
  OPEN_LEICHONG: 80,
  OPEN_CLOUDBUY: 81,
  OPEN_CHONGBANG: 82,
  OPEN_CB_DENGJI: 83,
  OPEN_CB_LIANSAI: 84,
  OPEN_CB_ZUOQI: 85,
  OPEN_CB_CHONGZHI: 86,
  OPEN_CB_BAOSHI: 87,
  OPEN_CB_ZHANLI: 88,
  OPEN_SEVENDAY: 90,

  // Rank title and titles
  ROLE_TOUXIAN: 99,
  ROLE_TITLE: 100,

  // Recharge and VIP
  FIRST_PAY: 108,
  PAY: 109,
  PAY_BINDYUANBAOGIFT: 110,
  PAY_YUANBAOINVEST: 111,
  PAY_MONTHINVEST: 112,
  VIP_ACTIVE: 120,

  // Achievements
  CHENGJIU_ACTIVE: 130,

  // Mounts, sheaths, pets and partners
  HORSE_NEIDAN: 140,
  HORSE_DEVOLOP: 141,
  HORSE_HUANHUA: 142,
  SWORD_DEVOLOP: 150,
  SWORD_HUANHUA: 151,
  ROLEPET_ACTIVE: 160,
  ROLEPET_ADDTIME: 161,
  EVERYDAY_CHARGE: 170,
  PARTNER_NEIDAN: 181,
  PARTNER_DEVELOP: 182,
  PARTNER_HANNHUA: 183,

  // Effects of function icons, most of them once a day
  OPEN_ACTIVITY_1: 189,
  OPEN_CLOUDBUY_1: 190,
  EVERYDAY_CHARGE_1: 191,
  FIRST_CHARGE_1: 192,
  OPEN_LEICHONG_1: 193,
  OPEN_CHONGBANG_1: 195,
  PAY_YUANBAOINVEST_1: 196,

  // Cloak
  CLOAK_HUANHUA: 200,
  CLOAK_DEVELOP: 201,

  // Skill quest, manuals, collected words and treasure hunt
  QYSG_CANREWARD: 210,
  JUEXUEXIULIAN: 221,
  JUEXUEZHAOSHI: 222,
  COLLECTWORD: 231,
  XUNBAO_LONGWEN: 240,
  XUNBAO_JIPING: 241,
  XUNBAO_SCORESHOP: 242,

  /** Returns the kinds that a tab's dot counts, or `undefined` if the window defines them itself. */
  getEntriesByType: (tab: number) => panelDic.get(tab),
  /** Returns the tab that counts the kind, or 0 if there is none. */
  getPopListByPanelId(kind: number) {
    for (const [tab, kinds] of panelDic) if (kinds.includes(kind)) return tab
    return 0
  },
  /** Whether the own level has unlocked the tab that counts the kind. */
  isLevelOpen(kind: number) {
    const tab = this.getPopListByPanelId(kind)
    return !tab || gameData.templates.openLevelTemplateList.isFunctionOpen(tab)
  },
} as const

const panelDic = new Map<number, readonly number[]>([
  [PANELTABTYPE.weaponStrength, [POPUPTYPE.WEAPON_STRENGTH]],
  [PANELTABTYPE.weaponStone, [POPUPTYPE.WEAPON_STONE]],
  [PANELTABTYPE.weaponSuit, [POPUPTYPE.WEAPON_SUIT]],
  [PANELTABTYPE.weaponXiLian, [POPUPTYPE.WEAPON_XILIAN]],
  [PANELTABTYPE.cloak_huanhua, [POPUPTYPE.CLOAK_HUANHUA]],
  [PANELTABTYPE.cloak_develop, [POPUPTYPE.CLOAK_DEVELOP]],
  [PANELTABTYPE.welfareSign, [POPUPTYPE.WELFARE_SIGN]],
  [PANELTABTYPE.welfareLevel, [POPUPTYPE.WELFARE_LEVEL]],
  [PANELTABTYPE.welfareQiYuan, [POPUPTYPE.WELFARE_QIYUAN]],
  [PANELTABTYPE.welfareConvert, [POPUPTYPE.WELFARE_CONVERT]],
  [PANELTABTYPE.openYBInvest, [POPUPTYPE.PAY_YUANBAOINVEST, POPUPTYPE.PAY_YUANBAOINVEST_1]],
  [PANELTABTYPE.sevenDayPanel, [POPUPTYPE.OPEN_SEVENDAY]],
  [PANELTABTYPE.cloudPanel, [POPUPTYPE.OPEN_CLOUDBUY, POPUPTYPE.OPEN_CLOUDBUY_1]],
])
