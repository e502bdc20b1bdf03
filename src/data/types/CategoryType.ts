import { app } from '../../core/app'
import { horseEquipName, partnerEquipName } from './equipNames'

/** Kinds of offers to use an item. Urgent ones appear at once, even over another offer. */
export const QUICKUSETYPE = { goods: 1, equip: 2, fashion: 3, title: 4, offlineCard: 5, urgent: 6 } as const

/** The seventh effect parameter of items that are offered at once. */
const OFFERED_AT_ONCE = 100

/** Item categories. */
export const CATEGORYTYPE = {
  // Equipment of players
  /** Shoes. */
  XIEZI: 1,
  /** Belt. */
  KUZI: 2,
  /** Clothes. */
  YIFU: 3,
  /** Shoulder guards. */
  HUJIAN: 4,
  /** Helmet. */
  TOUKUI: 5,
  /** Bracelet. */
  SHOUZHUO: 6,
  /** Ring. */
  JIEZI: 7,
  /** Necklace. */
  XIANGLIAN: 8,
  /** Off-hand. */
  ANQI: 9,
  /** Weapon. */
  WUQI: 10,
  personEquipList: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as readonly number[],
  /** Wedding ring, which cannot be forged. */
  HUNJIE: 11,
  /** Wedding token, which cannot be forged. */
  XINWU: 12,

  // Equipment of mounts
  HORSE_CLAW: 1041,
  HORSE_TOOTH: 1042,
  HORSE_CLOTHES: 1043,
  HORSE_HELMET: 1044,
  HORSE_SHOUAN: 1045,
  HORSE_HOOF: 1046,
  /** Crystal, a material that is stored in the bag for mount equipment. */
  HORSE_SHUIJING: 1047,

  // Equipment of partners
  PARTNER_MOE: 1051,
  PARTNER_LIDAI: 1052,
  PARTNER_YINGLUO: 1053,
  PARTNER_SITAO: 1054,
  PARTNER_HUFU: 1055,
  PARTNER_LINGSUO: 1056,

  // Currencies and experience
  /** Experience. */
  JINGYAN: 1401,
  /** Copper. */
  TONGQIAN: 1402,
  /** Copper, too. */
  TONGBI: 1403,
  /** Bound ingots. */
  BINDZUANSHI: 1404,
  /** Ingots. */
  YUANBAO: 1405,
  YBCARD: 1406,
  /** Only for members of a guild. */
  CLUBITEM: 1407,
  YUELI: 1408,
  LINGQI: 1409,
  /** Loudspeaker. */
  LABA: 1411,
  CLUBMONEY: 1412,
  /** Career transfer. */
  ZHUANZHI: 1416,

  // Gems
  STONEATTACK: 1419,
  STONELIFE: 1420,

  /** A pill that raises the player's level. */
  UPLV_DAN: 1421,
  PARTNER_SKILLBOOK: 1422,
  /** A pardon, which lowers the kill value. */
  SHEMIANLING: 1427,
  /** A card that adds time for fighting offline. */
  GUAJICARD: 1430,
  COLLECT_WORD: 1434,
  /** A pill that gives more experience for a while. */
  EXP_DAN_RATE: 1436,
  EXP_DRUG: 2000,
  TITLE: 2201,
  PARTNER_DEVELOP: 2210,
  PARTNER_SHUIJING: 2221,
  SHENBING_EXP_DAN: 2222,
  SHENBING: 2231,
  FASHION: 2235,
  LONGWENBOX: 3000,
  PAYBOX: 3001,
  /** A box whose items go to the main bag. */
  GOODSBOX: 3002,
  WORLDBOSS: 9001,
  HOMEBOSS: 9002,

  /** Whether items of this category are added to the player's money or experience instead of a bag. */
  isMoney(category: number) {
    return category >= this.JINGYAN && category <= this.YUANBAO
  },
  isEquipCategory: (category: number) => category >= 1 && category <= 100,
  isHorseEquip(category: number) {
    return category >= this.HORSE_CLAW && category <= this.HORSE_HOOF
  },
  isPartnerEquip(category: number) {
    return category >= this.PARTNER_MOE && category <= this.PARTNER_LINGSUO
  },
  /** Whether it is equipment of players, mounts or partners. */
  isTotalEquip(category: number) {
    return this.isEquipCategory(category) || this.isHorseEquip(category) || this.isPartnerEquip(category)
  },
  isStoneCategory(category: number) {
    return category === this.STONEATTACK || category === this.STONELIFE
  },
  /** Whether it is armour. */
  isFangJu(category: number) {
    return category >= this.XIEZI && category <= this.TOUKUI
  },
  isFashionItem(category: number) {
    return category === this.FASHION
  },
  isTitleItem(category: number) {
    return category === this.TITLE
  },
  isPartnerDevelop(category: number) {
    return category === this.PARTNER_DEVELOP
  },
  /** Whether it is stored in the bag for mount equipment. */
  isHorseBag(category: number) {
    return this.isHorseEquip(category) || category === this.HORSE_SHUIJING
  },
  isPartnerBag(category: number) {
    return this.isPartnerEquip(category) || category === this.PARTNER_SHUIJING
  },
  isLongWen: (category: number) =>
    (category >= 1200 && category <= 1307) || category === 1343 || (category >= 1351 && category <= 1353),

  // Suits: armour and jewellery

  hasSuitInfo(category: number) {
    return this.hasSuitInfoII(category) > 0
  },
  /** Returns the group whose suit levels are added up: 1 = armour, 2 = jewellery, 0 = neither. */
  hasSuitInfoII(category: number) {
    if (this.isFangJu(category)) return 1
    return category >= this.SHOUZHUO && category <= this.XIANGLIAN ? 2 : 0
  },
  /** Returns the type in the suit tables: 2 = armour, 1 = jewellery. */
  getSuitType(category: number) {
    return this.isFangJu(category) ? 2 : 1
  },

  /** Returns a name such as "武器". */
  getEquipPartName(category: number) {
    if (this.isHorseEquip(category)) return horseEquipName[category - this.HORSE_CLAW] ?? ''
    if (this.isPartnerEquip(category)) return partnerEquipName[category - this.PARTNER_MOE] ?? ''
    return app.languagePack.getText(`common.personEquipName${category}`)
  },
  /** Returns the picture of an empty slot. For jewellery it does not depend on the career. */
  getEquipIconNameByCareer(career: number, category: number) {
    const differs = this.isFangJu(category) || category === this.ANQI || category === this.WUQI
    return `equipIcon/equip${differs ? career : 0}${category}.png`
  },

  /** Returns one of `QUICKUSETYPE`. */
  getQuickUseTypeByCategoryId({ category, effectParams }: { category: number; effectParams: readonly number[] }) {
    if (effectParams[6] === OFFERED_AT_ONCE) return QUICKUSETYPE.urgent
    if (category === this.GUAJICARD) return QUICKUSETYPE.offlineCard
    if (this.isTitleItem(category)) return QUICKUSETYPE.title
    if (this.isFashionItem(category)) return QUICKUSETYPE.fashion
    return this.isEquipCategory(category) ? QUICKUSETYPE.equip : QUICKUSETYPE.goods
  },

  /** Returns the name of the category in item tips, or "" for equipment. */
  getGoodsItemType(category: number) {
    if (this.isStoneCategory(category)) return '宝石'
    return goodsTypes.find(([from, to]) => category >= from && category <= to)?.[2] ?? ''
  },
} as const

const goodsTypes: [from: number, to: number, name: string][] = [
  [1200, 1307, '龙纹'],
  [1343, 1343, '随机龙纹'],
  [1351, 1351, '龙纹精华'],
  [1352, 1352, '龙纹魔晶'],
  [1353, 1353, '龙纹孔'],
  [1400, 1999, '道具'],
  [2000, 2100, '药水'],
  [2200, 2999, '材料'],
  [3000, 3002, '宝箱'],
  [9001, 9001, '世界BOSS'],
  [9002, 9002, 'BOSS之家'],
]
