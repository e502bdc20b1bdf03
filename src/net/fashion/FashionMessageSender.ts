import { app, gameData } from '../../core/app'
import {
  ClosetResolveRequest,
  ClosetsAnswer,
  ClosetUpgradeRequest,
  FashionActivateRequest,
  FashionLevelUpRequest,
  FashionsAnswer,
  FashionsExpiredAnswer,
  FashionUpdateAnswer,
  FashionWearAnswer,
  FashionWearRequest,
} from './fashionMessages'

/** The player's looks and closets. `type` is one of the styles in `COMMONSTATICTYPE`. */
export class FashionMessageSender {
  add() {
    const { messageManager } = app
    const { fashionInfo } = gameData
    messageManager.handle(FashionsAnswer, ({ types }) => fashionInfo.init(types))
    messageManager.handle(FashionUpdateAnswer, ({ type, item }) => fashionInfo.applyUpdate(type, item))
    messageManager.handle(FashionsExpiredAnswer, ({ templateIds }) => fashionInfo.onFashionExpired(templateIds))
    messageManager.handle(FashionWearAnswer, ({ type, templateId }) => fashionInfo.setWornFashion(type, templateId))
    messageManager.handle(ClosetsAnswer, ({ closets }) => fashionInfo.updateClosetInfo(closets))
  }

  /** Puts on a look. */
  sendWear(type: number, templateId: number) {
    app.messageManager.request(FashionWearRequest, { templateId, level: 0, upgradeType: 0, type, operator: 1 })
  }
  /** Activates a look, or raises its star if the player has it already. */
  sendFashionActivate(type: number, templateId: number) {
    app.messageManager.request(FashionActivateRequest, { templateId, type })
  }
  resolveItem(type: number, itemIds: number[]) {
    app.messageManager.request(ClosetResolveRequest, { type, itemIds })
  }
  closetUpgrade(type: number) {
    app.messageManager.request(ClosetUpgradeRequest, { type })
  }

  // Part of the agreed interface, not called yet

  sendUpLevel(type: number, templateId: number) {
    app.messageManager.request(FashionLevelUpRequest, { templateId, type })
  }
}
