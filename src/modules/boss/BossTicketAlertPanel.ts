import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { askToRecharge, canPay } from '../../ui/dialogs/purchase'
import { onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { bossTicketAlertPanel } from './BossTicketAlertPanel.layout'

/** Shows what the next fight in the void realm costs. */
export class BossTicketAlertPanel extends BasePanel<typeof bossTicketAlertPanel> {
  private readonly ticketName: string

  constructor(private readonly enter: () => void) {
    super('bossTicketAlertPanel.ExportJson')
    const { templateId, needed, held, price } = getCost()
    const { languagePack, uiFactory } = app
    this.ticketName = gameData.templates.itemTemplateList.getItem(templateId)?.name ?? ''
    this.getChildByName('Label_1').setString(languagePack.getText('boss.text19'))
    this.getChildByName('Label_2').setString(languagePack.getText('boss.text21', this.ticketName, needed))
    if (price) this.getChildByName('Label_3').setString(languagePack.getText('boss.text20', price))
    const cell = this.getChildByName('cell').addChild(uiFactory.newItemGrid())
    cell.setTempInfoId(templateId)
    cell.setHaveNeedCount(held, needed)
    onPress(this.getChildByName('btnGo'), () => this.go())
  }

  /** Calculates the cost again, because the player may have bought or used tickets since. */
  private go() {
    const { price } = getCost()
    if (price === undefined) return say(`${this.ticketName}不足!`)
    if (!canPay(MONEYTYPE.bybFirst, price)) return askToRecharge()
    this.enter()
    this.dispose()
  }
}

/**
 * Returns the tickets for the next fight and the price of missing ones. `price` is `undefined` if no shop sells them.
 */
function getCost() {
  const { bagInfo, bossInfo, templates } = gameData
  const { value: needed = 0, value2: templateId = 0 } = bossInfo.getXWJDTicketCost() ?? {}
  const { shopTemplateList } = templates
  const offer = shopTemplateList.getLabaShopItemByTempId(templateId) ?? shopTemplateList.getShopTab4Item(templateId)
  const held = bagInfo.getItemCountByTempId(templateId)
  const missing = Math.max(0, needed - held)
  return { templateId, needed, held, price: missing ? offer && offer.price * missing : 0 }
}
