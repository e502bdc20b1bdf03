import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { COLORTYPE } from '../../data/types/ColorType'
import { canPayForName } from '../../ui/dialogs/canPayForName'
import { onPress } from '../../ui/display/onPress'
import { InputLabelController } from '../../ui/inputs/InputLabelController'
import type { clubNameModifyPanel } from './ClubNameModifyPanel.layout'
import { ClubPanel } from './ClubPanel'
import { getClubNameFault } from './clubName'

/** The type of the shop that sells the rename card. */
const SHOP = 2

/** Renames the guild for a card or ingots. It closes with the request. */
export class ClubNameModifyPanel extends ClubPanel<typeof clubNameModifyPanel> {
  private readonly card = gameData.templates.itemTemplateList.clubRenameCard
  private readonly price = gameData.templates.shopTemplateList.getShopItemByTypeAndTempId(SHOP, this.card)?.price ?? 0
  private readonly input: InputLabelController

  constructor() {
    super('clubNameModifyPanel.ExportJson')
    const cardName = gameData.templates.itemTemplateList.getItem(this.card)?.name ?? ''
    this.getChildByName('tipLabel').setString(`消耗一张${cardName}或${this.price}元宝`)
    const box = this.getChildByName('inputBg')
    const area = { x: 16, y: 26, width: box.width - 32, height: box.height }
    this.input = this.keep(new InputLabelController(box, area, { maxLength: 12, color: COLORTYPE.white }))
    this.input.setPlaceHolderColor(COLORTYPE.lightBrown)
    onPress(this.getChildByName('modifyBtn1'), () => this.rename(true))
    onPress(this.getChildByName('modifyBtn2'), () => this.rename(false))
  }

  private rename(withCard: boolean) {
    const name = this.input.getString()
    const fault = getClubNameFault(name)
    if (fault) return say(fault)
    if (!canPayForName(withCard ? this.card : undefined, this.price)) return
    app.clubMessageSender.sendClubNameModify(withCard ? this.card : 0, withCard ? 1 : 0, name)
    this.dispose()
  }
}
