import { app } from '../../core/app'
import { ItemInfo } from '../../data/items/ItemInfo'
import { welcomeGift } from '../../data/welfare/giftRules'
import { newAwardCell } from '../../ui/dialogs/newAwardCell'
import { notifyAtEnd } from '../../ui/display/notifyAtEnd'
import { onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { welcomePanel } from './WelcomePanel.layout'

/** Seconds until it closes by itself. */
const CLOSE_AFTER = 10
const SHOWN_PIECE = { count: 1, qhLevel: 3, equipStage: 2 }
const [box, ingots, copper] = welcomeGift
const gifts = [
  ['cell_1', ingots],
  ['cell_2', copper],
] as const

/** The welcome gift. The player receives it however the window closes. */
export class WelcomePanel extends BasePanel<typeof welcomePanel> {
  constructor() {
    super('welcomePanel.ExportJson')
    const first = this.getChildByName('cell_0').addChild(app.uiFactory.newItemGrid())
    first.setInfo(ItemInfo.of(box.templateId, SHOWN_PIECE))
    for (const [cell, gift] of gifts) this.getChildByName(cell).addChild(newAwardCell(gift))
    const button = this.getChildByName('getBtn')
    onPress(button, () => this.dispose())
    const countdown = this.newSeenCounter((left) => {
      button.setCaption(app.languagePack.getText('WelcomePanel.text3', left))
      if (!left) this.dispose()
    })
    countdown.start(CLOSE_AFTER)
    notifyAtEnd(this, () => app.selfDataMessageSender.sendGetWelcomeGift())
  }
}
