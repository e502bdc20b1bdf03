import { app, gameData } from '../../core/app'
import type { DropBagTemplateInfo } from '../../data/tables/DropBagTemplateInfo'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { TASKTYPE } from '../../data/types/TaskType'
import { equipmentDraws, HuntOrder, patternDraws, SHOWCASE } from '../../data/vip/huntRules'
import { HUNTTYPE } from '../../data/vip/TreasureHuntInfo'
import { JpxbWarehousePanel } from './JpxbWarehousePanel'

/** How often the player can draw at once. */
export interface Draws {
  count: number
  /** The row of the cost table with the tokens for it, now and before a discount. */
  costId: number
  /** Tokens for the same once more, right after it. */
  tokensAgain: number
  remindKey: string
}

/** What tells one hunt from the other. */
export interface Hunt {
  /** One of `HUNTTYPE`. */
  kind: number
  /** Pays for the draws. */
  token: { id: number; name: string; ingots: number }
  /** The fewest first. */
  draws: readonly Draws[]
  /** What it can bring, the best last. */
  prizes: readonly DropBagTemplateInfo[]
  isFull(count: number): boolean
  fullText: string
  /** Where the player makes room. */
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

/** One of the pages for dragon patterns. */
export function openPatterns(tab: number) {
  app.moduleManager.openModule(MODULETYPE.shenBing, [tab, PANELTABTYPE.shenBingLongWen])
}
