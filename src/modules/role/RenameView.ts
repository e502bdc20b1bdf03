import { app, gameData } from '../../core/app'
import { sayText } from '../../core/say'
import { COLORTYPE } from '../../data/types/ColorType'
import { RenamePayment } from '../../net/activity/activityMessages'
import { canPayForName } from '../../ui/dialogs/canPayForName'
import { onPress } from '../../ui/display/onPress'
import { InputLabelController } from '../../ui/inputs/InputLabelController'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { reNamePanel } from './RenameView.layout'

const MAX_LETTERS = 5

/** Renames the player for a card or ingots. It closes with the request. */
export class RenameView extends BasePanel<typeof reNamePanel> {
  private readonly card = gameData.templates.itemTemplateList.renameCard
  private readonly price = gameData.templates.shopTemplateList.getLabaShopItemByTempId(this.card)?.price ?? 0
  private readonly input: InputLabelController

  constructor() {
    super('reNamePanel.ExportJson')
    const cardName = gameData.templates.itemTemplateList.getItem(this.card)?.name ?? ''
    this.getChildByName('tipLabel').setString(`消耗1张${cardName}或${this.price}元宝`)
    const box = this.getChildByName('inputBg')
    const options = { maxLength: MAX_LETTERS, color: COLORTYPE.white, placeHolder: '最多五个字' }
    this.input = this.keep(
      new InputLabelController(box, { x: 6, y: 25, width: box.width, height: box.height }, options),
    )
    this.input.setPlaceHolderColor(COLORTYPE.lightBrown)
    onPress(this.getChildByName('modifyBtn1'), () => this.rename(RenamePayment.card))
    onPress(this.getChildByName('modifyBtn2'), () => this.rename(RenamePayment.ingots))
  }

  private rename(payment: number) {
    const name = this.input.getString()
    const fault = gameData.wordFilter.getNameFault(name)
    if (fault) return sayText(fault)
    if (!canPayForName(payment === RenamePayment.card ? this.card : undefined, this.price)) return
    app.selfDataMessageSender.sendRename(payment, name)
    this.dispose()
  }
}
