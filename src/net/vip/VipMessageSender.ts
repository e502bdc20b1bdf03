import { app, gameData } from '../../core/app'
import { PayInfoAnswer, VipCardRequest, VipInfoAnswer, VipLevelAnswer, VipTrialRequest } from './vipMessages'

/** VIP rights, and purchases for real money. */
export class VipMessageSender {
  add() {
    const { messageManager } = app
    messageManager.handle(VipInfoAnswer, (vip) => gameData.vipInfo.vipInfoUpdate(vip))
    messageManager.handle(VipLevelAnswer, ({ level }) => gameData.selfPlayerInfo.setVipLevel(level))
    messageManager.handle(PayInfoAnswer, ({ purchases }) => gameData.welfareInfo.payInfoUpdate(purchases))
  }

  sendVipCard(cardType: number) {
    app.messageManager.request(VipCardRequest, { cardType })
  }
  sendVipExperience() {
    app.messageManager.request(VipTrialRequest, {})
  }
}
