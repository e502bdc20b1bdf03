import { gameData } from '../../core/app'
import { NAMETYPE } from '../../data/types/NameType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'

const plain = (value: number) => value
const stage = (value: number) => NAMETYPE.getStageStarText(value)

/** The texts and rules of a race. */
export interface Race {
  tabId: number
  tabName: string
  dots: number
  /** The kind under which the activity table lists its awards. */
  kind: number
  captions: readonly [rank: string, value: string, roads: string]
  /** Texts before the rank of an award, before the value of an award without rank, and after the value. */
  terms: readonly [ranked: string, open: string, unit: string]
  /** Replaces `ranked` before a range of ranks. */
  rankedFrom?: string
  /** Formats the value that an award requires. */
  need: (value: number) => number | string
  /** Formats the player's own value. */
  show: (value: number) => number | string
  ranking: readonly [title: string, value: string]
  /** If true, the values of other players are hidden. */
  isSecret?: true
}

/** The kind of the level race. */
export const LEVEL_RACE = 48

/** In the order of the tabs. Some tab ids and red dots are named after other races. */
export const races: readonly Race[] = [
  {
    tabId: PANELTABTYPE.dengJiChongBang,
    tabName: '升级冲榜',
    dots: POPUPTYPE.OPEN_CB_DENGJI,
    kind: LEVEL_RACE,
    captions: ['我的排名', '我的等级', '我要冲级'],
    terms: ['全服等级[0x0DA126]第', '等级达到[0x0DA126]', '级'],
    need: plain,
    show: plain,
    ranking: ['等级榜', '等级'],
  },
  {
    tabId: PANELTABTYPE.kuaFuLianSai,
    tabName: '坐骑进阶',
    dots: POPUPTYPE.OPEN_CB_LIANSAI,
    kind: 50,
    captions: ['我的排行', '坐骑品阶', '提高坐骑品阶'],
    terms: ['全服坐骑[0x0DA126]第', '坐骑达到[0x0DA126]', ''],
    need: stage,
    show: stage,
    ranking: ['坐骑榜', '阶数'],
  },
  {
    tabId: PANELTABTYPE.zuoQiJinJie,
    tabName: '侍从培养',
    dots: POPUPTYPE.OPEN_CB_ZUOQI,
    kind: 49,
    captions: ['我的排名', '侍从等级', '我要提升'],
    terms: ['全服侍从[0x0DA126]第', '等级达到[0x0DA126]', '级'],
    need: plain,
    show: plain,
    ranking: ['侍从榜', '等级'],
  },
  {
    tabId: PANELTABTYPE.chongZhiPaiHang,
    tabName: '充值排行',
    dots: POPUPTYPE.OPEN_CB_CHONGZHI,
    kind: 51,
    captions: ['我的排名', '充值元宝', '热门消费'],
    terms: ['全服充值[0x0DA126]第', '充值达到[0x0DA126]', '元宝'],
    need: plain,
    show: plain,
    ranking: ['充值榜', '充值金额'],
    isSecret: true,
  },
  {
    tabId: PANELTABTYPE.baoShiPaiHang,
    tabName: '宝石排行',
    dots: POPUPTYPE.OPEN_CB_BAOSHI,
    kind: 52,
    captions: ['我的排名', '宝石等级', '获取途径'],
    terms: ['全服宝石等级[0x0DA126]第', '全服宝石等级达到[0x0DA126]', '级'],
    rankedFrom: '全服宝石等级[0x0DA126]',
    need: plain,
    show: plain,
    ranking: ['宝石榜', '宝石等级'],
  },
  {
    tabId: PANELTABTYPE.zhanLiPaiHang,
    tabName: '战力排行',
    dots: POPUPTYPE.OPEN_CB_ZHANLI,
    kind: 53,
    captions: ['我的排名', '我的战力', '提升途径'],
    terms: ['全服战力[0x0DA126]第', '战力达到[0x0DA126]', '万'],
    need: (power) => power / 10_000,
    show: plain,
    ranking: ['战力榜', '战力'],
  },
]

// Days of the server
export const firstDayOf = (race: Race) => list().openActivityLimitDay[placeOf(race)] ?? 0
export const endDayOf = (race: Race) => list().openActivityLimitEndDay[placeOf(race)] ?? 0
/** Returns the key of the race's help text. */
export const rulesOf = (race: Race) => list().openActivityDesIdList[placeOf(race)] ?? ''
const list = () => gameData.templates.openActivityTemplateList
const placeOf = ({ kind }: Race) => list().openChongBangShowTypeList.indexOf(kind)

const LAST_SHOWN_RANK = 50
/** Returns the player's rank in the race with this activity type. */
export function ownPlace(type: number) {
  const [rank] = gameData.openActivityInfo.openActivityRankInfoList[type] ?? []
  if (rank === undefined) return '未上榜'
  return rank === 0 || rank > LAST_SHOWN_RANK ? `${LAST_SHOWN_RANK}+` : `${rank}`
}
