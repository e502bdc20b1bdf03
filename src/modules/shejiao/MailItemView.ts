import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import type { MailItemInfo } from '../../data/mail/MailItemInfo'
import { NxNode } from '../../ui/display/NxNode'
import type { mailItemView } from './MailTabPanel.layout'

/** A mail in the list. It shows whether it holds items, or the remaining days. */
export class MailItemView extends NxNode<typeof mailItemView> {
  constructor(private readonly mail: MailItemInfo) {
    super('mailItemView.ExportJson')
    this.getChildByName('titleLabel').setString(mail.title)
    this.getChildByName('dateLabel').setString(gameData.serverTime.secondsToDateString6(mail.sendTime))
    this.updateState()
    this.listen(app.eventBus, gameData.eventTypes.common_mailItemChange, this.onMailStateUpdate)
    this.listen(app.eventBus, gameData.eventTypes.common_mailItemUpdate, this.onMailStateUpdate)
    this.listen(app.eventBus, gameData.eventTypes.global_dayUpdate, this.updateState)
  }

  private onMailStateUpdate({ data: id }: EventOf<'common_mailItemChange' | 'common_mailItemUpdate'>) {
    if (id === this.mail.id) this.updateState()
  }
  private updateState() {
    const { daysLeft, read } = this.mail
    const isFull = this.mail.hasUntakenAttachment()
    this.getChildByName('fujianImg').setVisible(isFull)
    this.getChildByName('timeLabel').setVisible(!isFull)
    const days = Math.max(1, Math.ceil(daysLeft))
    this.getChildByName('timeLabel').setString(app.languagePack.getText('mail.panelTips1', days))
    this.getChildByName('mailImg').setFrame(`iconNew/mailIcon_${read ? 2 : 1}.png`)
  }

  setSelect(selected: boolean) {
    this.getChildByName('selectImg').setVisible(selected)
  }
}
