import { app, gameData } from '../../../core/app'
import type { Product } from '../../../data/tables/PayTemplateList'
import { MONEYTYPE } from '../../../data/types/MoneyType'
import type { NxLabel } from '../../../ui/display/NxLabel'
import { NxNode } from '../../../ui/display/NxNode'
import type { NxSprite } from '../../../ui/display/NxSprite'
import { inList, onPress } from '../../../ui/display/onPress'
import { startPayment } from './startPayment'
import type { vipPayItemView } from './VipPayPanel.layout'

/** Ingots for real money. The first purchase may add a bonus. */
export class PayBaseItemView extends NxNode<typeof vipPayItemView> {
  constructor(protected readonly product: Product) {
    super('vipPayItemView.ExportJson')
    this.getChildByName('goodsImg').loadOutPic(`pay/ui_payItemIcon${product.iconIndex}.png`)
    onPress(this.getChildByName('bg1'), () => this.onTouch(), inList)
    this.updateView()
    this.listen(gameData.welfareInfo, gameData.eventTypes.welfare_payInfo, this.updateView)
  }

  protected updateView() {
    const { count, firstBonus, id } = this.product
    this.showAmount(count, MONEYTYPE.yb)
    this.showBonus(gameData.welfareInfo.payCountMap.get(id) ? 0 : firstBonus)
    this.getChildByName('priceLabel').setString(this.priceText)
  }
  protected get priceText() {
    return app.languagePack.getText('PayItem.text1', this.product.price)
  }
  protected showAmount(amount: number | string, moneyType: number) {
    const label = this.getChildByName('moneyLabel')
    const icon = this.getChildByName('moneyIcon')
    label.setString(amount)
    icon.setFrame(app.resourcePaths.getMoneyIconPath(moneyType) ?? '')
    putBehind(label, icon)
  }
  /** 0 hides the bonus. */
  protected showBonus(ingots: number) {
    const label = this.getChildByName('addMoneyLabel')
    label.setString(ingots || '')
    putBehind(label, this.getChildByName('addMoneyIcon'))
    for (const name of ['firstFlag', 'preMoneyLabel', 'addMoneyIcon'] as const) {
      this.getChildByName(name).setVisible(ingots > 0)
    }
  }

  protected onTouch() {
    startPayment(this.product)
  }
}

/** Gap between an amount and its icon. */
const GAP = 4

function putBehind(label: NxLabel, icon: NxSprite) {
  const end = label.x + (1 - label.anchorX) * label.width
  icon.setPositionX(end + GAP + (icon.width * icon.scaleX) / 2)
}
