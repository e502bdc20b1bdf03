import { FunPreOpenTemplateInfo } from '../../src/data/tables/FunPreOpenTemplateInfo'
import { IconTemplateInfo } from '../../src/data/tables/IconTemplateInfo'
import { KuoZhanTemplateInfo } from '../../src/data/tables/KuoZhanTemplateInfo'
import { PlayerNoticeTemplateInfo } from '../../src/data/tables/PlayerNoticeTemplateInfo'
import { TriggersTemplateInfo } from '../../src/data/tables/TriggersTemplateInfo'
import { CHANNELTYPE } from '../../src/data/types/ChannelType'
import { COMMONSTATICTYPE } from '../../src/data/types/CommonStaticType'
import { GUIDECLICKTYPE } from '../../src/data/types/GuideClickType'
import { ICONTYPE } from '../../src/data/types/IconType'
import { PANELTABTYPE } from '../../src/data/types/PanelTabType'
import { TASKTYPE } from '../../src/data/types/TaskType'
import { fighters, villagers } from '../art/figures/folk'
import { state } from './buffs'
import { guideRows } from './guides'
import { opensAt, topLevel } from './levels'
import { monster } from './monsters'
import { person } from './people'
import { arrivals, places, spot } from './places'
import { rows } from './rows'
import { lessonLevel } from './skills'
import { PIRATES_COME } from './story'
import { storyTask } from './tasks'
import { addText } from './texts'
import {
  asText,
  bringMonster,
  bringNpc,
  clearStage,
  converse,
  giveState,
  lockScreen,
  openTab,
  pan,
  press,
  remark,
  resumeTask,
  shake,
  showFunction,
  showLook,
  showSkill,
  wait,
} from './triggers'

// Function icons: rows at the top, and on the right those for everything that grows with the player. An icon appears at
// the level of its window's tab.

const { style_ShenBing, style_Horse, style_Cloak, style_Sword, style_Partner } = COMMONSTATICTYPE
const icon = ICONTYPE
const tabs = PANELTABTYPE
const iconRows: { group: number; shrinkType: number; icons: [type: number, tab: number][] }[] = [
  {
    group: icon.topGroup1,
    shrinkType: icon.shrinkType1,
    icons: [
      [icon.recharge, tabs.pay],
      [icon.welfare, tabs.welfareSign],
      [icon.openActivity, tabs.dengJiChongBang],
      [icon.daily, tabs.dailyTab1],
      [icon.everyDayCharge, tabs.openLeiChong],
      [icon.leichong, tabs.openLeiChong],
      [icon.buyCloud, tabs.cloudPanel],
      [icon.treasureHunt, tabs.lwxbPanelTab],
    ],
  },
  {
    group: icon.topGroup2,
    shrinkType: icon.shrinkType1,
    icons: [
      [icon.shop, tabs.shopTab1],
      [icon.copy, tabs.copyLongWen],
      [icon.dabao, tabs.bossWorld],
      [icon.war, tabs.warJianGe],
      [icon.market, tabs.marketTab1],
      [icon.rank, tabs.rankPanel],
      [icon.dynasty, tabs.clubActivity],
    ],
  },
  {
    group: icon.bottomGroup1,
    shrinkType: icon.shrinkType2,
    icons: [
      [icon.role, tabs.role],
      [icon.weapon, tabs.weaponStrength],
      [icon.shenBing, tabs.shenBingCuiLian],
      [icon.juexue, tabs.jysgFirstType],
    ],
  },
  {
    group: icon.bottomGroup2,
    shrinkType: icon.shrinkType2,
    icons: [
      [icon.horse, tabs.horse_advanced],
      [icon.rolePet, tabs.partner_develop],
      [icon.cloak, tabs.cloak_develop],
      [icon.sheath, tabs.swordScabbard_devolop],
    ],
  },
  {
    group: icon.bottomGroup3,
    shrinkType: icon.shrinkType2,
    icons: [
      [icon.club, tabs.clubInfo],
      [icon.achieve, tabs.chengjiu],
      [icon.hecheng, tabs.composeItem],
    ],
  },
  { group: icon.specialGroup, shrinkType: icon.shrinkType0, icons: [[icon.transfer, tabs.transferMain]] },
]
/** Activities that share one icon. Each has a button behind it. */
const inOpenActivity: [tab: number, text: string][] = [
  [tabs.dengJiChongBang, '开服冲榜'],
  [tabs.collectWordPanel, '集字有礼'],
  [tabs.sevenDayPanel, '七日登录'],
  [tabs.jysgFirstType, '九阳神功'],
]
/** The VIP button is in no row. Guides show its picture. */
const NO_ROW = 0
const vipButton = {
  type: icon.vipBtn,
  group: NO_ROW,
  openLevel: 1,
  icon: 'sceneIconNew/ui_chargeIcon.png',
  shrinkType: icon.shrinkType0,
}
export const icons = rows(IconTemplateInfo, [
  ...iconRows.flatMap(({ group, shrinkType, icons }) =>
    icons.map(([type, tab], sort) => ({
      type,
      group,
      sort,
      openLevel: opensAt(tab),
      icon: `sceneIconNew/mainmenu_btn${type}.png`,
      dispatcherIdList:
        type === icon.openActivity ? inOpenActivity.map(([tab, text]) => asText({ ...openTab(tab), text })) : [],
      shrinkType,
    })),
  ),
  vipButton,
])

// Previews of the next function, and triggers for the level that opens it

const levelOf = (type = 0) => icons.find((row) => row.type === type)?.openLevel ?? 1
/** With a style, the preview shows its first look instead of the icon. */
interface Preview {
  /** The icon of the function. */
  type: number
  name: string
  praise: string
  style?: number
}
const everyPreview: Preview[] = [
  { type: icon.horse, name: '坐骑', praise: '从此赶路不靠腿。', style: style_Horse },
  { type: icon.rolePet, name: '伙伴', praise: '打架有人帮，吃饭有人抢。', style: style_Partner },
  { type: icon.club, name: '帮派', praise: '一个人是闯，一群人叫江湖。' },
  { type: icon.shenBing, name: '神兵', praise: '炉火一开，寒光自来。', style: style_ShenBing },
  { type: icon.copy, name: '副本', praise: '万象塔中，步步惊心。' },
  { type: icon.cloak, name: '披风', praise: '风往哪吹，哪边就帅。', style: style_Cloak },
  { type: icon.war, name: '战场', praise: '台上见真章。' },
  { type: icon.sheath, name: '剑匣', praise: '藏得住剑，藏不住锋。', style: style_Sword },
]
const previews = everyPreview.sort((a, b) => levelOf(a.type) - levelOf(b.type))
/** Skills by their places on the pad, with the levels that teach them. */
const lessons = [0, 1, 2, 4].map((place) => ({ place, level: lessonLevel(place) }))
const FIRST_TRIGGER = 500
const FIRST_LESSON = 520
const lessonAt = (level: number) => {
  const lesson = lessons.find((lesson) => lesson.level === level)
  return lesson ? FIRST_LESSON + lesson.place : 0
}
export const functionPreviews = rows(FunPreOpenTemplateInfo, [
  ...previews.map(({ type: iconId, name: iconDesp }, i) => ({
    id: i + 1,
    startLevel: levelOf(previews[i - 1]?.type),
    endLevel: levelOf(iconId),
    iconId,
    openTriggerId: FIRST_TRIGGER + i,
    iconDesp,
  })),
  // Skills that have no preview.
  ...lessons
    .filter(({ level }) => previews.every(({ type }) => levelOf(type) !== level))
    .map(({ place, level }) => ({
      id: FIRST_LESSON + place,
      startLevel: level,
      endLevel: level,
      openTriggerId: FIRST_LESSON + place,
    })),
])
const CHARGE = 603
const AT_SEA = 9007
/** Speakers in dialogs with faces of their own, numbered from 1. */
export const speakers = [
  { face: 'fisher', look: villagers.fisher },
  { face: 'watchman', look: fighters.pirateGunner },
] as const
const BOATMAN = 1
const PIRATE = 2
const MIRRORED = 2
addText(
  AT_SEA,
  [
    [BOATMAN, '少侠，看岸上！他们把炮推出来了！', 1],
    [PIRATE, '哪来的小船？报上名来，好给你们刻碑！', MIRRORED],
    [BOATMAN, '老朽水性好，少侠您……武功好。请！', 1],
  ].join('|'),
)
export const triggerRows = rows(TriggersTemplateInfo, [
  ...previews.map(({ type, name, praise, style }, i) => {
    const text = `${name}：${praise}`
    const next = lessonAt(levelOf(type))
    return {
      id: FIRST_TRIGGER + i,
      triggers: [style ? showLook(type, style, text, next) : showFunction(type, text, next)],
    }
  }),
  ...lessons.map(({ place }) => ({ id: FIRST_LESSON + place, triggers: [showSkill(place)] })),
  ...guideRows,
  {
    id: CHARGE,
    triggers: [
      remark('船家：少侠，憋着的那口气，该出了！'),
      resumeTask(TASKTYPE.MAINTASK, storyTask('炮声又起')),
      press(GUIDECLICKTYPE.CLICK_BIG_SKILL),
    ],
  },
  {
    id: PIRATES_COME,
    triggers: [
      ...clearStage,
      lockScreen(2),
      pan(arrivals.coast, spot('coast', 20, 12), 60),
      shake(1),
      bringNpc(person('船家')),
      bringMonster(1, monster('海盗')),
      bringMonster(2, monster('海盗炮手')),
      giveState(state('shielded')),
      converse(AT_SEA),
      wait(10, CHARGE),
    ],
  },
])

/** The pictures of far lands can be downloaded later. Players never have to wait for them before the last level. */
export const packs = rows(KuoZhanTemplateInfo, [
  { level: 60, endLevel: topLevel, mapNumbers: [places.coldPool, places.woodSea] },
])

// Notices. The server fills in the values

const SCROLLING = 2
/** In place of a channel: a hint at the bottom of the screen. */
const HINT = 999
interface Notice {
  id: number
  text: string
  /** The system channel by default. */
  channel?: number
  /** If true, it also scrolls across the screen. */
  scrolls?: true
  /** The kind of flowers that rain on the screen. */
  flowers?: number
}
const notices: Notice[] = [
  { id: 1, text: '[0xe2a63a]{0}[-]初入江湖，请各位多多指教。' },
  { id: 2, text: '[0xe2a63a]{0}[-]升到了{1}级，可喜可贺！' },
  { id: 3, text: '[0xe2a63a]{0}[-]击败了首领[0xc8503f]{1}[-]！', scrolls: true },
  { id: 4, text: '首领[0xc8503f]{0}[-]现身{1}，胆大的快去！', scrolls: true },
  { id: 5, text: '[0xe2a63a]{0}[-]打开{1}，竟得到了{2}！', scrolls: true },
  { id: 6, text: '{0}即将开始，请做好准备。', scrolls: true },
  { id: 7, text: '{0}已经结束。' },
  { id: 8, text: '[0xe2a63a]{0}[-]加入了帮派。', channel: CHANNELTYPE.clubNotice },
  { id: 9, text: '[0xe2a63a]{0}[-]离开了帮派。', channel: CHANNELTYPE.clubNotice },
  { id: 10, text: '背包已满，请先整理。', channel: HINT },
  { id: 11, text: '等级不足{0}级。', channel: HINT },
  { id: 12, text: '操作太快了，喝口茶再来。', channel: HINT },
  { id: 13, text: '[0xe2a63a]{0}[-]撒下{1}，满街都是香的。', scrolls: true, flowers: 1 },
  { id: 14, text: '[0xe2a63a]{0}[-]撒下{1}，花瓣铺了三条街！', scrolls: true, flowers: 3 },
]
export const noticeRows = rows(
  PlayerNoticeTemplateInfo,
  notices.map(({ id, text, channel = CHANNELTYPE.system, scrolls, flowers = 0 }) => ({
    id,
    msg: text,
    channel,
    type1: scrolls ? SCROLLING : 0,
    type2: flowers,
  })),
)
