import { GuideEffectGroupTemplateInfo } from '../../src/data/tables/GuideEffectGroupTemplateInfo'
import { IconTemplateInfo } from '../../src/data/tables/IconTemplateInfo'
import { KuoZhanTemplateInfo } from '../../src/data/tables/KuoZhanTemplateInfo'
import { NewlyGuideEffTempInfo } from '../../src/data/tables/NewlyGuideEffTempInfo'
import { PlayerNoticeTemplateInfo } from '../../src/data/tables/PlayerNoticeTemplateInfo'
import { CHANNELTYPE } from '../../src/data/types/ChannelType'
import { FIGURETYPE } from '../../src/data/types/FigureType'
import { GUIDECLICKTYPE } from '../../src/data/types/GuideClickType'
import { ICONTYPE } from '../../src/data/types/IconType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { opensAt, topLevel } from './levels'
import { places } from './places'
import { rows } from './rows'
import { asText, openTab } from './triggers'

// Function icons: rows on top, and those on the right that grow with the player

const i = ICONTYPE
const tab = PANELTABTYPE
// biome-ignore format: a table
const iconRows: { group: number; shrinkType: number; icons: [type: number, tab: number][] }[] = [
  { group: i.topGroup1, shrinkType: i.shrinkType1, icons: [[i.recharge, tab.pay], [i.welfare, tab.welfareSign], [i.openActivity, tab.dengJiChongBang], [i.daily, tab.dailyTab1], [i.everyDayCharge, tab.MRLCPanel], [i.leichong, tab.openLeiChong], [i.buyCloud, tab.cloudPanel], [i.treasureHunt, tab.lwxbPanelTab]] },
  { group: i.topGroup2, shrinkType: i.shrinkType1, icons: [[i.shop, tab.shopTab1], [i.copy, tab.copyLongWen], [i.dabao, tab.bossWorld], [i.war, tab.warJianGe], [i.market, tab.marketTab1], [i.rank, tab.rankPanel], [i.dynasty, tab.clubZhengba]] },
  { group: i.bottomGroup1, shrinkType: i.shrinkType2, icons: [[i.role, tab.role], [i.weapon, tab.weaponStrength], [i.shenBing, tab.shenBingCuiLian], [i.juexue, tab.xiulianView]] },
  { group: i.bottomGroup2, shrinkType: i.shrinkType2, icons: [[i.horse, tab.horse_advanced], [i.rolePet, tab.partner_develop], [i.cloak, tab.cloak_develop], [i.sheath, tab.swordScabbard_devolop]] },
  { group: i.bottomGroup3, shrinkType: i.shrinkType2, icons: [[i.club, tab.clubInfo], [i.achieve, tab.chengjiu], [i.hecheng, tab.composeItem]] },
  { group: i.specialGroup, shrinkType: i.shrinkType0, icons: [[i.transfer, tab.transferMain]] },
]
/** One icon for several activities, each with a button. */
const inOpenActivity: [tab: number, text: string][] = [
  [tab.dengJiChongBang, '开服冲榜'],
  [tab.collectWordPanel, '集字有礼'],
  [tab.sevenDayPanel, '七日登录'],
  [tab.jysgFirstType, '九阳神功'],
]
export const icons = rows(
  IconTemplateInfo,
  iconRows.flatMap(({ group, shrinkType, icons }) =>
    icons.map(([type, tab], sort) => ({
      type,
      group,
      sort,
      openLevel: opensAt(tab),
      icon: `sceneIconNew/mainmenu_btn${type}.png`,
      dispatcherIdList:
        type === i.openActivity ? inOpenActivity.map(([tab, text]) => asText({ ...openTab(tab), text })) : [],
      shrinkType,
    })),
  ),
)

/** An arrow that points at the bag. */
const { EFFECT, RIGHT, TOP, ROTATE_RIGHT } = GUIDECLICKTYPE
export const guideEffects = rows(NewlyGuideEffTempInfo, [
  {
    id: 1,
    type: EFFECT,
    effectId: FIGURETYPE.GUIDE_ARROW,
    posXtype: RIGHT,
    posYtype: TOP,
    x: 170,
    y: 245,
    rotateType: ROTATE_RIGHT,
  },
])
export const guideSteps = rows(GuideEffectGroupTemplateInfo, [{ id: 1, effectIds: [1] }])

/** What far places look like can come later; nobody has to wait for it before the last level. */
export const packs = rows(KuoZhanTemplateInfo, [
  { level: 60, endLevel: topLevel, mapNumbers: [places.coldPool, places.woodSea] },
])

// Notices, with what the server puts in

const TO_ALL = 2
// biome-ignore format: a table
const notices: [id: number, text: string, channel?: number, type?: number][] = [
  [1, '[0xe2a63a]{0}[-]初入江湖，请各位多多指教。'], [2, '[0xe2a63a]{0}[-]升到了{1}级，可喜可贺！'], [3, '[0xe2a63a]{0}[-]击败了首领[0xc8503f]{1}[-]！', CHANNELTYPE.system, TO_ALL], [4, '首领[0xc8503f]{0}[-]现身{1}，胆大的快去！', CHANNELTYPE.system, TO_ALL],
  [5, '[0xe2a63a]{0}[-]打开剑匣，竟得到了[0xc8503f]{1}[-]！', CHANNELTYPE.system, TO_ALL], [6, '{0}即将开始，请做好准备。', CHANNELTYPE.system, TO_ALL], [7, '{0}已经结束。'], [8, '[0xe2a63a]{0}[-]加入了帮派。', CHANNELTYPE.clubNotice], [9, '[0xe2a63a]{0}[-]离开了帮派。', CHANNELTYPE.clubNotice],
  [10, '背包已满，请先整理。', 999], [11, '等级不足{0}级。', 999], [12, '操作太快了，喝口茶再来。', 999],
]
export const noticeRows = rows(
  PlayerNoticeTemplateInfo,
  notices.map(([id, msg, channel = CHANNELTYPE.system, type1 = 0]) => ({ id, msg, channel, type1 })),
)
