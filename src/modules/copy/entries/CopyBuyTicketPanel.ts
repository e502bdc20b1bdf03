import { app, gameData } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { onPress } from '../../../ui/display/onPress'
import type { ModuleData } from '../../../ui/panels/BaseModule'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { copyBuyTicketView } from './CopyBuyTicketPanel.layout'

/** The market's category for tickets. */
const TICKETS = 5

/** Shows where players get tickets for a dungeon. */
export class CopyBuyTicketPanel extends BasePanel<typeof copyBuyTicketView> {
  constructor(copyId: number, ticketId: number) {
    super('copyBuyTicketView.ExportJson')
    const ticket = gameData.templates.itemTemplateList.getItem(ticketId)
    this.getChildByName('cell')
      .addChild(app.uiFactory.newItemGrid({ cellBackground: false }))
      .setTemplateInfo(ticket)
    this.getChildByName('txtWay').setString(`${ticket?.name ?? ''}[${COPYTYPE.getCopyTemplate(copyId)?.name ?? ''}]`)
    this.leadTo('btnShop', MODULETYPE.shop, [PANELTABTYPE.shopTab4])
    this.leadTo('btnMakert', MODULETYPE.market, [PANELTABTYPE.marketTab1, TICKETS])
    this.leadTo('btnhe', MODULETYPE.compose)
  }

  private leadTo(button: 'btnShop' | 'btnMakert' | 'btnhe', moduleId: number, data?: ModuleData) {
    onPress(this.getChildByName(button), () => {
      app.moduleManager.openModule(moduleId, data)
      this.dispose()
    })
  }
}
