import { app, gameData } from '../../core/app'
import { disposes } from '../../core/disposes'
import { EventDispatcher } from '../../core/EventDispatcher'
import type { MailRecord } from '../../net/mail/mailMessages'
import { MailItemInfo } from './MailItemInfo'

/** The player's mailbox. */
export class MailInfo extends EventDispatcher {
  mails: MailItemInfo[] = []
  /** While this is true, the mails are not sorted again. */
  isOpenMailPanel = false

  getMailById(id: number) {
    return this.mails.find((mail) => mail.id === id)
  }
  /** Returns the number of mails that are unread or have attachments to take. */
  getUnhandledMailCount() {
    return this.mails.filter((mail) => !mail.read || mail.hasUntakenAttachment()).length
  }
  deleteMailById(id: number) {
    app.selfDataMessageSender.sendDeleteMails([id])
  }

  /** Mails without a record are removed. */
  updateMail(changes: readonly { id: number; mail: MailRecord | undefined }[]) {
    const before = this.mails
    for (const { id, mail: record } of changes) {
      if (record) this.findOrAdd(id).init(record)
      else this.removeMailById(id)
    }
    const isListChanged = this.mails !== before
    this.sortMail()
    if (isListChanged) this.announce(gameData.eventTypes.common_mailListUpdate)
  }
  private findOrAdd(id: number) {
    const known = this.getMailById(id)
    if (known) return known
    const mail = new MailItemInfo(id)
    this.mails = [...this.mails, mail]
    return mail
  }
  private removeMailById(id: number) {
    const mail = this.getMailById(id)
    if (!mail) return
    this.mails = this.mails.filter((other) => other !== mail)
    mail.dispose()
  }

  attachMail(changes: readonly { id: number; attachState: number; read: boolean; time: number }[]) {
    for (const { id, attachState, read, time } of changes) {
      const mail = this.getMailById(id)
      if (!mail) continue
      mail.remainTime = time
      mail.setAttachState(attachState)
      mail.setRead(read)
    }
  }

  removeInvalidMails(changes: readonly { id: number; isValid: boolean }[]) {
    for (const { id, isValid } of changes) if (!isValid) this.removeMailById(id)
    this.notifyCountChanged()
    this.announce(gameData.eventTypes.common_mailListUpdate)
  }

  /** Sorts unread mails first, then by date, newest first. */
  sortMail() {
    this.notifyCountChanged()
    if (this.isOpenMailPanel) return
    this.mails.sort(
      (one, other) => Number(one.read) - Number(other.read) || other.sendTime - one.sendTime || other.id - one.id,
    )
  }
  notifyCountChanged() {
    this.announce(gameData.eventTypes.mainmenu_mailRedDot)
  }

  resetData() {
    disposes(...this.mails)
    this.resetTo(new MailInfo())
  }
}
