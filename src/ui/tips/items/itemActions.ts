import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { StackUse } from '../../../data/items/StackUse'
import { CATEGORYTYPE } from '../../../data/types/CategoryType'
import { COLORTYPE } from '../../../data/types/ColorType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { TIPBTNTYPE } from '../../../data/types/TipBtnType'
import { putAway, takeOut } from '../../grids/moveItem'
import type { TipAction } from '../ActionColumn'
import { buyFromMarket } from './buyFromMarket'
import { isKnown, type KnownItem } from './KnownItem'

/** The place of an item, which determines the actions in its tip. The values are indexes of `TIPBTNTYPE.TYPE_LST`. */
export const TIPPLACE = {
  none: -1,
  bag: 0,
  warehouse: 1,
  bagBesideWarehouse: 2,
  guildWarehouse: 3,
  guildDonation: 4,
  ownMarketOffer: 6,
  marketOffer: 7,
} as const

interface ItemAction {
  /** Whether to offer the action. By default always. */
  isOffered?: (item: KnownItem) => boolean
  /** Returns true to keep the tip open. */
  run: (item: KnownItem, count: number) => unknown
}

/** Equipment with this many stars is too valuable for smelting. */
const PRECIOUS_STARS = 2
const { shenBingCuiLian, weaponStone, composeStone, composeItem, composeSuit } = PANELTABTYPE
const { composeChangQiang, composeGongShou, composeZhongPao } = PANELTABTYPE

const itemActions: Record<number, ItemAction> = {
  [TIPBTNTYPE.SHI_YONG]: {
    isOffered: ({ template }) => template.canuse,
    run: (item) => app.itemUseTester.tryUseItem(item),
  },
  [TIPBTNTYPE.ZHUANG_BEI]: {
    isOffered: ({ template }) => CATEGORYTYPE.isTotalEquip(template.category),
    run: wear,
  },
  [TIPBTNTYPE.XIANG_QIAN]: {
    isOffered: ({ template }) => CATEGORYTYPE.isStoneCategory(template.category),
    run: (item) => openWindows(item, weaponStone),
  },
  [TIPBTNTYPE.HE_CHENG]: {
    isOffered: ({ template }) => template.canHeCheng,
    run: (item) =>
      openWindows(item, composeStone, composeChangQiang, composeGongShou, composeZhongPao, composeItem, composeSuit),
  },
  [TIPBTNTYPE.SHANG_JIA]: {
    isOffered: ({ template, isBound }) => !isBound && template.canShangJia(),
    run: (item) => app.eventBus.announce(gameData.eventTypes.common_showMarketSellPanel, [item, '上架']),
  },
  [TIPBTNTYPE.CHAI_FEN]: {
    isOffered: ({ template, count }) => template.maxCount > 1 && count > 1,
    run: (item) => {
      if (!gameData.bagInfo.hasBagSpace(1)) return say('背包空间不足')
      app.eventBus.announce(gameData.eventTypes.common_itemDragPanel, [item, StackUse.split])
    },
  },
  [TIPBTNTYPE.CUI_LIAN]: {
    isOffered: ({ template, starCount, canSmelt }) =>
      CATEGORYTYPE.isEquipCategory(template.category) && starCount < PRECIOUS_STARS && canSmelt,
    run: (item) => openWindows(item, shenBingCuiLian),
  },
  [TIPBTNTYPE.SEP_Cell]: { isOffered: ({ template }) => template.canSeparateCell(), run: sell },

  [TIPBTNTYPE.QU_CHU]: { run: takeOut },
  [TIPBTNTYPE.FANG_RU]: { run: putAway },

  // The windows of the guild check these requests and send them.
  [TIPBTNTYPE.DUI_HUAN]: {
    run: ({ id }, count) => app.eventBus.announce(gameData.eventTypes.tipsClickExchangeBtn, [id, count]),
  },
  [TIPBTNTYPE.JUAN_XIAN]: {
    run: ({ id }) => app.eventBus.announce(gameData.eventTypes.tipsClickDonateBtn, id),
  },

  [TIPBTNTYPE.XIA_JIA]: { run: ({ id }) => app.marketMessageSender.sendMarketTakeDown(id) },
  [TIPBTNTYPE.MARKET_GOUMAI]: { run: ({ id }) => buyFromMarket(id) },
}

/** Returns the actions for an item in a place. `getCount` returns the count that the player has chosen. */
export function actionsFor(item: KnownItem, place: number, getCount = () => 1): TipAction[] {
  const { bagType } = item
  return (TIPBTNTYPE.TYPE_LST[place] ?? []).flatMap((type) => {
    const action = itemActions[type]
    if (!action || !(action.isOffered?.(item) ?? true)) return []
    // The item may be gone by then, or in another bag: a piece that the player has just put on would be taken off.
    const isThere = () => isKnown(item) && item.bagType === bagType
    const run = () => (isThere() && action.run(item, getCount()) === true) || app.tipManager.hide()
    return { text: TIPBTNTYPE.nameLst[type] ?? '', run }
  })
}

/** Puts on equipment. Only that for the own role needs to be checked first. */
function wear(item: KnownItem) {
  const { id, template } = item
  if (CATEGORYTYPE.isHorseEquip(template.category)) app.upgSysInfoMessageSender.sendHorseWearEquip(id)
  else if (CATEGORYTYPE.isPartnerEquip(template.category)) app.upgSysInfoMessageSender.sendPartnerWearEquip(id)
  else app.itemUseTester.tryEquipItem(item)
}

function openWindows({ template }: KnownItem, ...tabs: number[]) {
  app.triggerDispatcher.doTriggers(tabs.flatMap((tab) => template.getTriggerByType(tab) ?? []))
}

function sell(item: KnownItem) {
  const { name, quality, sellNotice } = item.template
  if (!sellNotice) return app.selfDataMessageSender.sendSellItemS([item])
  const okHandler = () => {
    app.selfDataMessageSender.sendSellItemS([item])
    app.tipManager.hide()
  }
  const stack = item.count > 1 ? `${name}×${item.count}` : name
  const question = `${COLORTYPE.colorTextByQuality(stack, quality)}是一个珍贵物品，确定出售吗？`
  gameData.ask(question, okHandler)
  return true
}
