import { gameData } from '../../core/app'
import { say } from '../../core/say'
import { COLORTYPE } from './ColorType'
import { COPYTYPE } from './CopyType'

/** The ids of feature windows, each followed by its tabs. */
export const PANELTABTYPE = {
  // Role window
  roleGroup: 100,
  role: 101,
  title: 102,
  rolePet: 103,
  rename: 104,
  roleTouXian: 110,

  // Fashion window
  fashionGroup: 200,
  fashion: 201,
  backGarniture: 202,

  // Bag window
  bagModule: 300,
  bag: 301,
  cangku: 302,

  // Equipment forging window
  weaponModule: 400,
  weaponStrength: 401,
  weaponStone: 402,
  weaponSuit: 403,
  weaponXiLian: 404,
  weaponJiLian: 405,

  // Shop window
  shopModule: 500,
  shopTab1: 501,
  shopTab2: 502,
  shopTab3: 503,
  shopTab4: 504,
  shopTab5: 505,

  // Boss window
  bossModule: 600,
  bossWorld: 601,
  bossHome: 602,
  bossDrop: 603,
  bossXWJD: 604,

  // Dungeon window
  copyModule: 700,
  copySingleGroup: 710,
  copyLongWen: 711,
  copyExp: 712,
  copyHorse: 713,
  copyMultiGroup: 750,
  copyShiLian: 751,
  copyJueXue: 752,

  // Compose window
  composeModule: 800,
  composeItemGroup: 810,
  composeItem: 811,
  composeStone: 812,
  composeSuit: 813,
  composeEquipGroup: 850,
  composeChangQiang: 851,
  composeGongShou: 852,
  composeZhongPao: 853,
  composeShiPin: 854,

  // Divine weapon window. 911 to 913 are tabs within the dragon patterns
  shenBingModule: 900,
  shenBingCuiLian: 901,
  shenBingHuanHua: 902,
  shenBingLongWen: 910,
  longwenTab0: 911,
  longwenTab1: 912,
  longwenTab2: 913,
  shenBingRongLian: 914,

  // Welfare window
  welfareModule: 1000,
  welfareSign: 1001,
  welfareLevel: 1002,
  welfareQiYuan: 1003,
  welfareConvert: 1004,

  // Battle window
  warModule: 1100,
  warSportsPlace: 1101,
  warJianGe: 1102,
  war2v2: 1103,
  manArean: 1104,

  // Cloak window
  cloakModule: 1200,
  cloak_huanhua: 1201,
  cloak_develop: 1202,

  // Mount window
  horseModule: 1300,
  horse_advanced: 1301,
  horse_huaxing: 1302,
  horse_equip: 1303,
  horse_strengthen: 1304,
  horse_neidan: 1305,

  // Partner window
  partnerModule: 1400,
  partner_develop: 1401,
  partner_huanhua: 1402,
  partner_equip: 1403,
  partner_strengthen: 1404,
  partner_skill: 1405,
  partner_neidan: 1406,

  // Guild window
  clubModule: 1500,
  clubInfo: 1501,
  clubInfoView: 1502,
  clubMembersView: 1503,
  clubHongBaoView: 1504,
  clubListView: 1505,
  clubWareHouse: 1506,
  clubGongfa: 1507,
  clubActivity: 1508,
  clubZhengba: 1509,
  clubShazhu: 1510,
  clubRename: 1511,

  // Skill quest window
  jysgModule: 1520,
  jysgFirstType: 1521,
  jysgSecondType: 1522,
  jysgthirdType: 1523,
  jysgFourthType: 1524,

  // Social window
  shejiaoModule: 1600,
  mail: 1601,
  friend: 1602,

  // VIP and recharge window
  vipModule: 1700,
  vip: 1701,
  openLeiChong: 1702,
  pay: 1703,
  openYBInvest: 1704,
  openMonthInvest: 1705,

  // Market window
  marketModule: 1800,
  marketTab1: 1801,
  marketTab2: 1802,
  marketTab3: 1803,

  // Sword sheath window
  swordModule: 1900,
  swordScabbard_devolop: 1901,
  swordScabbard_huanhua: 1902,

  // Treasure hunt window
  xunbaoModule: 2000,
  jpxbPanelTab: 2001,
  lwxbPanelTab: 2002,
  socrePanelTab: 2003,

  // Daily window
  dailyModule: 2100,
  dailyTab1: 2101,
  dailyTab2: 2102,
  dailyTab3: 2103,

  // Achievement window
  chengjiuModule: 2200,
  chengjiu: 2201,

  // Map window
  mapModule: 2300,
  mapArea: 2301,
  mapWorld: 2302,

  // Seven-day window
  sevenDayModule: 2400,
  sevenDayPanel: 2401,

  // Lucky recharge window
  luckyRechargeModule: 2500,
  luckyRecharge: 2501,

  // Career transfer window
  transferModule: 2600,
  transferMain: 2601,

  // Martial-art manual window
  juexueModule: 2700,
  xiulianView: 2701,
  zhaoshiView: 2702,

  // Settings window
  settingModule: 2800,
  settingBasicPanel: 2801,
  settingAfkPanel: 2802,
  settingSafetyPanel: 2803,
  settingServicePanel: 2804,
  settingZhiZunServicePanel: 2805,

  // Ranking race window
  chongBangModule: 2900,
  dengJiChongBang: 2901,
  kuaFuLianSai: 2902,
  zuoQiJinJie: 2903,
  chongZhiPaiHang: 2904,
  baoShiPaiHang: 2905,
  zhanLiPaiHang: 2906,

  // Open-server carnival window
  openKuangHuanModule: 3000,
  collectWordPanel: 3001,

  // Ranking window
  rankModule: 3100,
  rankPanel: 3101,

  // Panels outside the feature windows
  vipExperiencePanel: 10001,
  cloudPanel: 10002,
  MRLCPanel: 10003,
  luckyDrawPanel: 10004,
  onlineAwardPanel: 10005,
  lookShopPanel: 10006,
  sevenInvestPanel: 10007,
  hundredTimesPanel: 10008,
  miJingPanel: 10009,
  copyBuyTicket: 61001,
  copyBuyNum: 61002,
  copyCompletePanel: 99997,
  taskPanel: 99998,
  npcPanel: 99999,
  chatPanel: 100000,

  /**
   * Whether the own level is high enough for a window or a tab. If `show` is true, the player is told the required
   * level.
   */
  canOpenPanelByID(id: number, show = false) {
    const level = gameData.templates.openLevelTemplateList.getOpenInfo(id)?.openLv ?? 0
    if (level <= gameData.selfPlayerInfo.level) return true
    if (show) say(`玩家等级${level}级开放，请加油升级哦！`, COLORTYPE.red)
    return false
  },
  /** Like `canOpenPanelByID`, for the parameters of a module. Only the first one counts: the tab to select. */
  checkSingleOpenLv(ids?: readonly number[], show = true) {
    const first = ids?.[0]
    return first === undefined || this.canOpenPanelByID(first, show)
  },

  /** Returns the tab of the dungeon window that contains a dungeon. */
  getCopyPanelTypeByCopyID(copyId: number) {
    return copyTabs.get(copyId)
  },
  /** Returns the group of that tab. */
  getCopyPanelGroupByCopyID(copyId: number) {
    const tab = this.getCopyPanelTypeByCopyID(copyId)
    return tab === this.copyShiLian || tab === this.copyJueXue ? this.copyMultiGroup : this.copySingleGroup
  },
} as const

const copyTabs = new Map<number, number>([
  [COPYTYPE.COPY_LONG_WEN, PANELTABTYPE.copyLongWen],
  [COPYTYPE.COPY_EXP, PANELTABTYPE.copyExp],
  [COPYTYPE.COPY_HORSE, PANELTABTYPE.copyHorse],
  [COPYTYPE.COPY_XWJD, PANELTABTYPE.copyShiLian],
  [COPYTYPE.COPY_WYMS, PANELTABTYPE.copyJueXue],
])
