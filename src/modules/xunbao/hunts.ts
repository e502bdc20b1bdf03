import { app, gameData } from '../../core/app'
import type { DropBagTemplateInfo } from '../../data/tables/DropBagTemplateInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { TASKTYPE } from '../../data/types/TaskType'
import { equipmentDraws, HuntOrder, patternDraws, SHOWCASE } from '../../data/vip/huntRules'
import { HUNTTYPE } from '../../data/vip/TreasureHuntInfo'
import { JpxbWarehousePanel } from './JpxbWarehousePanel'

/** An option to draw several times at once. */
export interface Draws {
  count: number
  /** The id in the cost table, with the tokens now and before a discount. */
  costId: number
  /** The tokens for repeating it right away. */
  tokensAgain: number
  remindKey: string
}

/** The differences between the hunts. */
export interface Hunt {
  /** One of `HUNTTYPE`. */
  kind: number
  /** The token that pays for draws. */
  token: { id: number; name: string; ingots: number }
  /** The smallest number first. */
  draws: readonly Draws[]
  /** The possible finds, the best last. */
  prizes: readonly DropBagTemplateInfo[]
  isFull(count: number): boolean
  fullText: string
  /** Opens the window in which the player can make room. */
  openBag(): void
  send(count: number): void
}

export function huntOf(kind: number): Hunt {
  const { alertRemindKeys: keys, selfDataMessageSender: sender } = app
  const { furnaceInfo, templates, vipInfo } = gameData
  const { activityRankAwardTemplateList, costTemplateList, dropBagTemplateList, itemTemplateList } = templates
  const [showcase] = activityRankAwardTemplateList.getEntriesByType(SHOWCASE) ?? []
  if (kind === HUNTTYPE.patterns) {
    const [once, ten] = patternDraws
    return {
      kind,
      token: { id: itemTemplateList.longWenXunBaoLingId, name: '龙纹寻宝令', ingots: costTemplateList.lwPrice },
      draws: [
        { ...once, tokensAgain: 1, remindKey: keys.MHXB_BUY1 },
        { ...ten, tokensAgain: 8, remindKey: keys.MHXB_BUY2 },
      ],
      prizes: dropBagTemplateList.getLst(TASKTYPE.LONGWENDROP_ID) ?? [],
      isFull: (count) => furnaceInfo.isLongWenFull(count),
      fullText: '你的龙纹背包已满，请先前往整理！',
      openBag: () => openPatterns(PANELTABTYPE.longwenTab2),
      send: (count) => sender.sendGetLwxbAward(count),
    }
  }
  const [once, ten, fifty] = equipmentDraws
  return {
    kind,
    token: { id: itemTemplateList.jiPinXunBaoLingId, name: '装备寻宝令', ingots: costTemplateList.jpPrice },
    draws: [
      { ...once, tokensAgain: 1, remindKey: keys.QMXB_BUY3 },
      { ...ten, tokensAgain: 10, remindKey: keys.QMXB_BUY4 },
      { ...fifty, tokensAgain: 45, remindKey: keys.QMXB_BUY5 },
    ],
    prizes: dropBagTemplateList.getLst(showcase?.dropBagId ?? 0) ?? [],
    isFull: (count) => vipInfo.isTreasureFull(count),
    fullText: '你的仓库满了，请先前往整理！',
    openBag: () => new JpxbWarehousePanel().show(),
    send: (count) => sender.sendGetQmxbAward(HuntOrder.draw, count),
  }
}

/** Opens a page for dragon patterns. */
export function openPatterns(tab: number) {
  app.moduleManager.openModule(MODULETYPE.shenBing, [tab, PANELTABTYPE.shenBingLongWen])
}
