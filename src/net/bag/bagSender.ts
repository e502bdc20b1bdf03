import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { ItemInfo } from '../../data/items/ItemInfo'
import { ItemQuality } from '../../data/types/ColorType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { ITEMGETTYPE } from '../../data/types/ItemGetType'
import {
  BagItemsAnswer,
  BagMoveRequest,
  BagSortRequest,
  BoxUseAnswer,
  ComposeAnswer,
  ComposeRequest,
  DayLimitAnswer,
  EquipWearRequest,
  FlyShoesRequest,
  type ItemChange,
  ItemGainAnswer,
  ItemIdRequest,
  ItemSellRequest,
  ItemUseRequest,
  StackSplitRequest,
  SuitUpRequest,
} from './bagMessages'

/** Whether the recipe exchanges collected words. */
const isWordExchange = (recipeId: number) => recipeId >= 765 && recipeId <= 768

/** Requests about the player's own items. */
export const bagRequests = {
  /** Flies to a point of a map, in the map's coordinates. */
  sendUserFlyShoes(mapId: number, x: number, y: number) {
    app.messageManager.request(FlyShoesRequest, { mapId, x, y })
  },
  sendMoveBagCangku(itemIds: number[], fromBagType: number, toBagType: number) {
    app.messageManager.request(BagMoveRequest, { fromBagType, toBagType, itemIds })
  },
  sendBagChaiFen(itemId: number, bagType: number, count: number) {
    app.messageManager.request(StackSplitRequest, { itemId, bagType, count })
  },
  sendBagZhengli(bagType: number) {
    app.messageManager.request(BagSortRequest, { bagType })
  },
  sendWear(bagType: number, itemId: number) {
    app.messageManager.request(EquipWearRequest, { bagType, itemId })
  },
  sendSuitUp(itemId: number) {
    app.messageManager.request(SuitUpRequest, { itemId })
  },
  useItem(itemId: number, bagType: number, count: number) {
    app.messageManager.request(ItemUseRequest, { itemId, bagType, count })
  },
  /** Sells whole stacks. */
  sendSellItemS(items: ItemInfo[], { needZhengLi = false } = {}) {
    app.messageManager.request(ItemSellRequest, { needZhengLi, items })
  },
  sendItemIdRequest(itemId: number) {
    app.messageManager.request(ItemIdRequest, { itemId })
  },
  sendCompose(recipeId: number, equipIds: number[] = [], moreIds: number[] = []) {
    app.messageManager.request(ComposeRequest, { recipeId, equipIds, moreIds })
  },
}

export function handleBagAnswers() {
  const { messageManager } = app
  const { bagInfo } = gameData
  messageManager.handle(BagItemsAnswer, updateItems)
  messageManager.handle(DayLimitAnswer, ({ uses }) => bagInfo.updateDayLimtUse(uses))
  messageManager.handle(BoxUseAnswer, (answer) => bagInfo.itemBoxUseUpdate(answer))
  // The gained items arrive with the bag's own update.
  messageManager.handle(ItemGainAnswer, () => {})
  messageManager.handle(ComposeAnswer, composeReturn)
}

function updateItems({ items }: BagItemsAnswer) {
  const { bagInfo } = gameData
  let isListChanged = false
  let last: ItemChange | undefined
  for (const { id, change } of items) {
    if (change) {
      last = change
      isListChanged = updateItem(id, change) || isListChanged
    } else {
      bagInfo.removeItem(id)
      isListChanged = true
    }
  }
  if (last?.getType === ITEMGETTYPE.ItemTidyUpdate) bagInfo.zhengliBagDispatch(last.bagType)
  else if (isListChanged) bagInfo.markChanged()
  bagInfo.markCountsChanged()
}

/** Updates an item and returns whether it is new in its bag. */
function updateItem(id: number, change: ItemChange) {
  const { bagInfo } = gameData
  const known = bagInfo.getItemAt(id)
  const item = known ?? Object.assign(new ItemInfo(), { id })
  const { bagType, cellIndex, count } = item
  const isMoved = app.dataParser.parseItemInfo(item, change)
  if (!known) bagInfo.addItem(item, change.getType)
  else if (isMoved) bagInfo.moveItem(item, bagType, cellIndex)
  if (ITEMGETTYPE.needItemEffect(change.getType)) showGain(item, item.count - count, change.getType)
  return isMoved
}

/** Shows items of purple quality or better in a window of their own. */
function showGain({ templateId, template }: ItemInfo, count: number, getType: number) {
  if (!template) return
  if (template.quality < ItemQuality.purple) return app.gainEffectQueue.addGainItem(templateId, getType)
  app.eventBus.announce(gameData.eventTypes.shop_buySuccessPanel, [templateId, count, getType])
}

function composeReturn({ recipeId, success }: ComposeAnswer) {
  const { eventTypes } = gameData
  const isExchange = isWordExchange(recipeId)
  const request = isExchange ? gameData.welfareInfo.exchangeRequest : gameData.bagInfo.composeRequest
  request.answered()
  app.eventBus.announce(eventTypes.compose_result, [recipeId, success])
  say((isExchange ? '兑换' : '合成') + (success ? '成功' : '失败'))
  if (!success) return
  if (isExchange) app.eventBus.announce(eventTypes.welfare_collectWordUpdate)
  const position = { x: gameData.screenWidth / 2 + 100, y: gameData.screenHeight / 2 - 20 }
  const container = app.layerManager.topLayer
  app.effectFactory.attachEffect(FIGURETYPE.COMBINE_SUCCESS, { container, position, scale: 2 })
}
