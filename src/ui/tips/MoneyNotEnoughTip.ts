import { app, gameData } from '../../core/app'
import { openRecharge } from '../dialogs/purchase'
import { onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import type { moneyNotEnoughTip } from './MoneyNotEnoughTip.layout'

/** Says that ingots are missing, and leads to the shop for ingots. */
export class MoneyNotEnoughTip extends BasePanel<typeof moneyNotEnoughTip> {
  constructor() {
    super('moneyNotEnoughTip.ExportJson')
    onPress(this.getChildByName('cancelBtn'), () => app.tipManager.hideMoneyNotEnough())
    onPress(this.getChildByName('rechargeBtn'), () => {
      app.eventBus.announce(gameData.eventTypes.common_closePopups)
      app.tipManager.hideMoneyNotEnough()
      openRecharge()
    })
  }
}
