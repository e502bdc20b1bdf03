import { app, gameData } from '../../core/app'
import type { LongWenItemInfo } from '../../data/forge/LongWenItemInfo'
import {
  FurnaceAnswer,
  GemInlayRequest,
  GemLevelsAnswer,
  GemLevelUpRequest,
  ItemLevelUpAnswer,
  ItemLevelUpRequest,
  PatternExchangeRequest,
  PatternHolesAnswer,
  PatternInsertRequest,
  PatternLevelUpRequest,
  PatternMoneyAnswer,
  PatternResolveRequest,
  PatternsAddAnswer,
  PatternsDeleteAnswer,
  QualityUpAnswer,
  QualityUpRequest,
  SmeltRequest,
  StrengthenAnswer,
  StrengthenRequest,
  TemperRequest,
  XiLianAnswer,
  XiLianLockRequest,
  XiLianOpenRequest,
  XiLianRequest,
} from './forgeMessages'

/** Requests that improve equipment. */
export class WeaponMessageSender {
  add() {
    const { messageManager } = app
    const { bagInfo, furnaceInfo } = gameData
    messageManager.handle(StrengthenAnswer, (result) => bagInfo.onStrengthResult(result))
    messageManager.handle(QualityUpAnswer, (result) => bagInfo.onQualityUpResult(result))
    messageManager.handle(ItemLevelUpAnswer, (result) => bagInfo.levelUpResult(result))
    messageManager.handle(XiLianAnswer, (answer) => furnaceInfo.updateXiLianInfo(answer))
    messageManager.handle(GemLevelsAnswer, ({ levels }) => furnaceInfo.updateGemInfo(levels))
    messageManager.handle(FurnaceAnswer, ({ level, exp }) => furnaceInfo.updateFurnaceLevel(level, exp))
    messageManager.handle(PatternHolesAnswer, ({ holes }) => furnaceInfo.updateLongWen(holes))
    messageManager.handle(PatternsAddAnswer, (stacks) => furnaceInfo.longWenBagAdd(stacks))
    messageManager.handle(PatternsDeleteAnswer, (stacks) => furnaceInfo.longWenBagDelete(stacks))
    messageManager.handle(PatternMoneyAnswer, (balances) => furnaceInfo.longWenJingHuaUpdate(balances))
  }

  // One piece

  sendItemStrengthen(itemId: number) {
    app.messageManager.request(StrengthenRequest, { itemId })
  }

  // Re-rolled lines, counted from 1

  sendXiLian(category: number, lockedLines: number[], { payIngots = false } = {}) {
    app.messageManager.request(XiLianRequest, { category, payIngots, lockedLines })
  }
  /** Opens a line. The first one also opens the category. */
  sendXiLianOpen(category: number, line: number) {
    app.messageManager.request(XiLianOpenRequest, { category, line })
  }
  sendXiLianLock(category: number, line: number, isLock: boolean) {
    app.messageManager.request(XiLianLockRequest, { category, line, isLock })
  }

  // Gems. Positions count from 1.

  sendGemLevelUp(category: number, position: number, { payIngots = false } = {}) {
    app.messageManager.request(GemLevelUpRequest, { category, position, payIngots })
  }
  sendGemInlay(category: number, position: number, templateId: number) {
    app.messageManager.request(GemInlayRequest, { category, position, templateId })
  }

  // The divine weapon

  /** Turns equipment into experience of the divine weapon. */
  sendRongLian(itemIds: number[]) {
    app.messageManager.request(SmeltRequest, { itemIds })
  }
  sendShenBingCuiLian() {
    app.messageManager.request(TemperRequest, {})
  }

  // Dragon patterns

  sendLongWenInsert(hole: number, templateId: number, level: number) {
    app.messageManager.request(PatternInsertRequest, { hole, templateId, level })
  }
  /** All stacks must be of this type. */
  sendLongWenResolve(type: number, stacks: readonly LongWenItemInfo[]) {
    const items = stacks.map(({ itemTemplateId, level, count }) => ({ templateId: itemTemplateId, level, count }))
    app.messageManager.request(PatternResolveRequest, { type, items })
  }
  sendLongWenUpLevel(hole: number) {
    app.messageManager.request(PatternLevelUpRequest, { hole })
  }
  sendLongWenExchange(exchangeId: number) {
    app.messageManager.request(PatternExchangeRequest, { exchangeId })
  }

  // Part of the agreed interface, not called yet

  sendTiPin(itemId: number) {
    app.messageManager.request(QualityUpRequest, { itemId })
  }
  sendLevelUp(itemId: number) {
    app.messageManager.request(ItemLevelUpRequest, { itemId })
  }
}
