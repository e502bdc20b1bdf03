import { app, gameData } from '../../core/app'
import { disposes } from '../../core/disposes'
import type { MailRecord } from '../../net/mail/mailMessages'
import { ItemInfo } from '../items/ItemInfo'
import type { EventId } from '../types/EventType'

/** Days until a mail expires after its attachments were taken. */
const DAYS_AFTER_TAKING = 3

export class MailItemInfo {
  title = ''
  content = ''
  /** All times are in seconds. */
  sendTime = 0
  /** When the attachments were taken. 0 = not yet. */
  remainTime = 0
  read = false
  coins = 0
  ingots = 0
  boundIngots = 0
  /** 0 while the attachments are not taken. */
  attachState = 0
  /** Number of items among the attachments. The others are money. */
  itemCount = 0
  attachments: readonly ItemInfo[] = []
  // Stored as sent by the server
  extraCode = 0
  extraId = 0
  extraText = ''
  type = 0
  /** May be a fraction, like `daysLeft`. */
  validDays = 0

  constructor(readonly id: number) {}

  init({ items, remainTime, validHours, ...letter }: MailRecord) {
    const { ingotItemId, boundIngotItemId, copperItemId } = gameData.templates.itemTemplateList
    const { title, content, sendTime, read, attachState, coins, ingots, boundIngots } = letter
    const { type, extraCode, extraId, extraText } = letter
    Object.assign(this, { title, content, sendTime, read, attachState, coins, ingots, boundIngots })
    Object.assign(this, { type, extraCode, extraId, extraText, remainTime })
    this.itemCount = items.length
    this.validDays = validHours / 24
    this.dispose()
    this.attachments = [
      ...items.map((item) => app.dataParser.makeItem(item)),
      ...moneyItem(ingotItemId, ingots),
      ...moneyItem(boundIngotItemId, boundIngots),
      ...moneyItem(copperItemId, coins),
    ]
    this.announceMail(gameData.eventTypes.common_mailItemUpdate)
  }

  get daysLeft() {
    const { serverTime } = gameData
    const [days, start] = this.remainTime > 0 ? [DAYS_AFTER_TAKING, this.remainTime] : [this.validDays, this.sendTime]
    return days - serverTime.getDaysBetween(start, serverTime.getServerTimeSec())
  }

  hasUntakenAttachment() {
    return this.attachments.length > 0 && this.attachState === 0
  }

  setAttachState(state: number) {
    if (state === this.attachState) return
    this.attachState = state
    this.announceMail(gameData.eventTypes.common_mailItemChange)
    gameData.mailInfo.notifyCountChanged()
  }
  setRead(read: boolean) {
    if (read === this.read) return
    this.read = read
    this.announceMail(gameData.eventTypes.common_mailItemUpdate)
    gameData.mailInfo.notifyCountChanged()
  }
  private announceMail(event: EventId<number>) {
    app.eventBus.announce(event, this.id)
  }

  dispose() {
    disposes(...this.attachments)
    this.attachments = []
  }
}

const moneyItem = (templateId: number, count: number) => (count > 0 ? [ItemInfo.of(templateId, { count })] : [])
