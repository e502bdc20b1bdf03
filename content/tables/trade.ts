import { PASSWORD_VIP } from '../../src/data/market/marketRules'
import { CareerShopItemTemplateInfo } from '../../src/data/tables/CareerShopItemTemplateInfo'
import { GiftPackTemplateInfo } from '../../src/data/tables/GiftPackTemplateInfo'
import { LimitShopItemTemplateInfo } from '../../src/data/tables/LimitShopItemTemplateInfo'
import { MarketSubTypeInfo } from '../../src/data/tables/MarketSubTypeInfo'
import { MarketTypeTemplateInfo } from '../../src/data/tables/MarketTypeTemplateInfo'
import { PayOfferTemplateInfo } from '../../src/data/tables/PayOfferTemplateInfo'
import { PayTemplateInfo } from '../../src/data/tables/PayTemplateInfo'
import { ShopItemTemplateInfo } from '../../src/data/tables/ShopItemTemplateInfo'
import { CAREER_SHOP } from '../../src/data/tables/ShopTemplateList'
import { VipTemplateInfo } from '../../src/data/tables/VipTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import { beastGear, careers, equipId, jewellery, stages } from './equipment'
import { type ByGood, item, perGood } from './goods'
import { titleToken, vipTitles } from './honours'
import { looksOfTheMonth, tokensForSale } from './looks'
import { mapRows } from './places'
import { attack, life } from './properties'
import { grown, rows, upTo } from './rows'
import { addText } from './texts'

// Shops

/** Only offers with a limit can be restricted to certain days. The offer ends before the last day. */
type Days = [start: number, end: number, weekDay?: number]
interface Offer {
  price: number
  limit?: number
  days?: Days
  /** VIP levels, with the additional purchases that each allows. */
  vipLevels?: [level: number, more: number][]
  /** Items per purchase. */
  bundleCount?: number
  isBatchBuy?: boolean
  tagType?: number
}
const LAST_DAY = 9999
/** A limit that nobody reaches, because only offers with a limit can have days. */
const NO_REAL_LIMIT = 99
// Badges that are shown instead of the discount
const HOT = 1
const NEW = 2
const moreForVips: Offer['vipLevels'] = [
  [1, 0],
  [4, 3],
  [8, 5],
]

/** Items that summon and keep pets. */
const forPets = { 灵宠零嘴: 50, 一朵鲜花: 10 }

interface Shop {
  shopType: number
  payType: number
  /** The price, or a full offer. */
  goods: ByGood<number | Offer>
  looks?: [token: number, Offer][]
}
/** 1 to 5 are the tabs of the window, each with one currency. 6 takes points of the treasure hunt. */
const shops: Shop[] = [
  {
    shopType: 1,
    payType: MONEYTYPE.yb,
    goods: {
      侠客石: { price: 60, limit: 10, tagType: HOT },
      晋升令牌: { price: 50, limit: 10, bundleCount: 2 },
      '4级红宝石': { price: 120, limit: 5, vipLevels: moreForVips },
      '4级绿宝石': { price: 120, limit: 5, vipLevels: moreForVips },
      万年玉髓: { price: 90, limit: 5 },
      天孙锦: { price: 90, limit: 5 },
      高级熔炼丹: { price: 90, limit: 5 },
      新秀礼盒: { price: 68, limit: 1 },
      破境金丹: { price: 300, limit: 1, isBatchBuy: false, tagType: NEW },
    },
  },
  {
    shopType: 2,
    payType: MONEYTYPE.yb,
    goods: {
      黄金贵宾卡: 68,
      白金贵宾卡: 198,
      至尊贵宾卡: 488,
      千里传音: 10,
      改名帖: 300,
      帮派改名帖: 500,
      龙纹匣: 400,
      九十九朵鲜花: 99,
    },
    looks: [
      // These come first, because a popup shows the first three offers that have days.
      ...looksOfTheMonth.map((token): [number, Offer] => {
        return [token, { price: 68, limit: 1, days: [1, 31], isBatchBuy: false }]
      }),
      ...tokensForSale.map(({ token, firstDay }): [number, Offer] => {
        return [token, firstDay > 1 ? { price: 100, limit: NO_REAL_LIMIT, days: [firstDay, LAST_DAY] } : { price: 100 }]
      }),
    ],
  },
  {
    shopType: 3,
    payType: MONEYTYPE.bindYb,
    goods: {
      '3级红宝石': 40,
      '3级绿宝石': 40,
      锁灵石: 60,
      洗炼石: 10,
      中级熔炼丹: 30,
      冰蚕丝: 30,
      沉香木: 30,
      驯兽草: 5,
      灵晶: 10,
      大灵晶: 40,
      赤血丹: 20,
      金刚丹: 20,
      疾风丹: 20,
      踏雪丹: 20,
      灵犀丹: 20,
      明目丹: 20,
      凝神丹: 20,
      沸血丹: 20,
      两倍经验药水: 20,
      蟠桃: 5,
      叫花酒: 5,
      ...forPets,
    },
  },
  {
    shopType: 4,
    payType: MONEYTYPE.bybFirst,
    goods: {
      ...forPets,
      灵米糕: 5,
      百果盘: 20,
      离线挂机卡: 20,
      离线挂机金卡: 80,
      小飞鞋: 5,
      装备寻宝令: 20,
      龙纹寻宝令: 150,
      护送令: 20,
      试炼门票: 30,
      首领门票: 50,
      扫荡符: 10,
      一倍经验药水: 10,
      两倍经验药水: 20,
    },
  },
  {
    shopType: 5,
    payType: MONEYTYPE.xyValue,
    goods: {
      绝学残页: { price: 20, limit: 5 },
      洗炼石: { price: 5, limit: 20 },
      悟道香: { price: 10, limit: 5 },
      赦免令: { price: 30, limit: 2 },
      一倍经验药水: { price: 10, limit: 5 },
      锻造精铁: { price: 10, limit: 10 },
    },
  },
  {
    shopType: 6,
    payType: MONEYTYPE.yb,
    goods: {
      首充豪礼: 2000,
      七日宝箱: 800,
      锁灵石匣: 600,
      玉髓匣: 500,
      残页匣: 400,
      令牌匣: 300,
      六重剑匣: 200,
      物资木箱: 100,
    },
  },
]
const DISCOUNT = 0.8
const offerRow = (payType: number, id: number, templateId: number, offer: Offer) => {
  const { price, limit: buyLimit, days: [startDay, endDay, weekDay = 0] = [1, LAST_DAY], ...more } = offer
  const common = {
    id,
    templateId,
    bundleCount: 1,
    // Otherwise players could turn bound ingots into normal ones on the market.
    isBound: payType !== MONEYTYPE.yb,
    payType,
    price,
    listPrice: buyLimit ? Math.round(price / DISCOUNT) : price,
    isListed: true,
    isBatchBuy: true,
    ...more,
  }
  return buyLimit
    ? rows(LimitShopItemTemplateInfo, [{ ...common, buyLimit, startDay, endDay, weekDay }])
    : rows(ShopItemTemplateInfo, [common])
}
export const shopRows = [
  ...shops.flatMap(({ shopType, payType, goods, looks = [] }) =>
    [...perGood(goods), ...looks].flatMap(([templateId, offer], i) => {
      const details = typeof offer === 'number' ? { price: offer } : offer
      return offerRow(payType, shopType * 1000 + i, templateId, details).map((row) => ({ ...row, shopType }))
    }),
  ),
  ...rows(
    CareerShopItemTemplateInfo,
    careers.map((career) => {
      const weapon = equipId({ category: CATEGORYTYPE.WUQI, stage: 2, quality: 4, career })
      return {
        id: CAREER_SHOP * 1000 + career,
        templateId: weapon,
        bundleCount: 1,
        isBound: true,
        payType: MONEYTYPE.bindYb,
        price: 100,
        listPrice: 100,
        isListed: true,
        careerValues: [[weapon], [1], [career], [0], [2]],
      }
    }),
  ).map((row) => ({ ...row, shopType: CAREER_SHOP })),
]

export const giftPacks = rows(
  GiftPackTemplateInfo,
  [
    { name: '游侠礼包', price: 30, awards: [[item('小还丹'), 20]] },
    { name: '豪侠礼包', price: 98, awards: [[item('大还丹'), 50]] },
  ].map((pack, i) => ({
    id: i + 1,
    worth: pack.price * 3,
    descriptionKey: addText(`giftPack${i + 1}`, '药铺掌柜清仓，手慢无。'),
    ...pack,
  })),
)

// Recharge

const PLAIN = 1
const WITH_ITEMS = 10
const DAILY_GIFT = 30
const INGOTS_PER_YUAN = 10
export const products = rows(
  PayTemplateInfo,
  [6, 30, 68, 128, 328, 648, 1000].map((price, i) => ({
    id: i + 1,
    payType: PLAIN,
    unit: '元',
    count: price * INGOTS_PER_YUAN,
    firstBonus: price * INGOTS_PER_YUAN,
    price,
    sort: i + 1,
    iconIndex: `${i + 1}`,
    productId: `ingots.${price}`,
    desc: `${price * INGOTS_PER_YUAN}元宝`,
  })),
)
export const payOffers = rows(PayOfferTemplateInfo, [
  {
    id: 30,
    payType: DAILY_GIFT,
    unit: '元',
    count: 300,
    price: 28,
    iconIndex: '9',
    productId: 'daily.gift',
    desc: '绑元礼包',
  },
  {
    id: 40,
    payType: WITH_ITEMS,
    unit: '元',
    count: 60,
    price: 6,
    iconIndex: '1',
    desc: '新手特惠',
    awardItems: [[item('3级红宝石'), 5]],
    limitCount: 1,
    listPrice: 30,
    startDay: 1,
    endDay: 8,
  },
])

// VIP levels

/** The experience at which each VIP level begins. */
const vipStarts = [0, 0, 10, 25, 50, 80, 120, 250, 500, 1000, 2000, 3500, 5500, 8000, 12_000, 18_000]
const dungeons = [COPYTYPE.COPY_EXP, COPYTYPE.COPY_HORSE, COPYTYPE.COPY_XWJD, COPYTYPE.COPY_SHILIAN]
/** Permanent benefits and the VIP levels that bring them. */
const rights: [level: number, right: string][] = [
  [1, '传送各地不耗小飞鞋'],
  [1, '熔炼装备多得[0x0da126]五成[-]真气'],
  [4, '可用装备的贵宾宝石孔'],
  [4, '商城部分限购商品可多买'],
  [PASSWORD_VIP, '市场出售可设交易密码'],
]
const entriesAt = (level: number) =>
  mapRows.flatMap(({ name, limits: { needVipLvl, freeVipLvl } }) =>
    needVipLvl && level >= needVipLvl ? `${level >= freeVipLvl ? '可免费' : '可'}进入${name}` : [],
  )
export const vipLevels = rows(
  VipTemplateInfo,
  vipStarts.map((minExp, level) => {
    const extra = Math.ceil(level / 3)
    const prayers = 2 + level
    const price = 5 + 5 * level
    const title = vipTitles[level]
    return {
      level,
      show: [
        `副本每日可额外购买[0x0da126]${extra}[-]次`,
        `每日可祈愿铜币、经验各[0x0da126]${prayers}[-]次`,
        `云购每期可多购[0x0da126]${level}[-]份`,
        ...entriesAt(level),
        ...rights.flatMap(([from, right]) => (level >= from ? right : [])),
      ],
      vipProperties: grown({ [life]: 200, [attack]: 20 }, level),
      minExp,
      maxExp: vipStarts[level + 1] ?? minExp * 2,
      awards: title ? [[titleToken(title), 1]] : [],
      privileges: level ? dungeons.map((dungeon) => [dungeon, extra]) : [],
      coinAmount: prayers,
      coinConsume: price,
      expAmount: prayers,
      expConsume: price,
      cloudBuyNum: level,
    }
  }),
)

// The market: a category for each career, then those for everybody

const { WUQI, ANQI, personEquipList, STONEATTACK, STONELIFE, PARTNER_MOE } = CATEGORYTYPE
type Filters = { qualityFilters?: string[][]; stageFilters?: string[][] }
const qualityFilters = [
  ['0', '0', '全部品质'],
  ['4', '0', '紫色'],
  ['5', '0', '橙色'],
  ['6', '1', '一星红装'],
  ['6', '2', '二星红装'],
  ['7', '0', '幻彩'],
]
const stageFilters = [['0', '0', '全部阶数'], ...stages.map(({ matter }, i) => ['0', `${i + 1}`, matter])]
const passwordFilters = [
  ['0', '全部'],
  ['1', '有密码'],
  ['2', '无密码'],
]
type Division = [label: string, categories: readonly number[], iconItemId: number, filters?: Filters]
const ofPieces: Filters = { qualityFilters, stageFilters }
const armour = personEquipList.filter((category) => !jewellery.includes(category) && category < ANQI)
/** The icon of a category with mixed items. */
const CRATE = item('物资木箱')
const ofCareer = (career: number, names: [weapon: string, offHand: string]): Division[] => {
  const icon = (category: number) => equipId({ category, stage: 1, quality: 3, career })
  return [
    ['全部', [WUQI, ANQI, ...armour], CRATE, ofPieces],
    [names[0], [WUQI], icon(WUQI), ofPieces],
    [names[1], [ANQI], icon(ANQI), ofPieces],
    ['防具', armour, icon(CATEGORYTYPE.YIFU), ofPieces],
  ]
}
const categories: { title: string; useLevel?: number; careerSex?: number; divisions: Division[] }[] = [
  { title: '全部', divisions: [] },
  { title: '长枪', careerSex: 1, divisions: ofCareer(1, ['长枪', '臂盾']) },
  { title: '重炮', careerSex: 2, divisions: ofCareer(2, ['重炮', '炮谱']) },
  { title: '角弓', careerSex: 3, divisions: ofCareer(3, ['角弓', '箭囊']) },
  {
    title: '首饰',
    divisions: [['首饰', jewellery, equipId({ category: CATEGORYTYPE.XIANGLIAN, stage: 1, quality: 3 }), ofPieces]],
  },
  {
    title: '宝石',
    divisions: [
      ['红宝石', [STONEATTACK], item('1级红宝石')],
      ['绿宝石', [STONELIFE], item('1级绿宝石')],
    ],
  },
  { title: '杂货', divisions: [['材料', [1423, 2202, 2222], item('锻造精铁')]] },
  {
    title: '伙伴',
    useLevel: 30,
    divisions: [['伙伴装备', upTo(PARTNER_MOE + 5, PARTNER_MOE), beastGear(PARTNER_MOE, 3), { qualityFilters }]],
  },
]
export const marketCategories = rows(
  MarketTypeTemplateInfo,
  categories.map(({ title, useLevel = 1, careerSex = 0, divisions }, type) => ({
    type,
    title,
    useLevel,
    subTypes: rows(
      MarketSubTypeInfo,
      divisions.map(([label, tags, iconItemId, filters], i) => ({
        minType: type * 10 + i + 1,
        tagType: tags.join(),
        label,
        iconItemId,
        passwordFilters,
        careerSex,
        ...filters,
      })),
    ),
  })),
)
