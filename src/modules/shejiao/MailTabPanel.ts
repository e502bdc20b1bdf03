import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { say } from '../../core/say'
import type { MailItemInfo } from '../../data/mail/MailItemInfo'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { platform } from '../../platform/Platform'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { RowList } from '../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { checkMailItem } from './checkMailItem'
import { MailItemView } from './MailItemView'
import type { mailPanel2 } from './MailTabPanel.layout'
import type { ShejiaoModule } from './ShejiaoModule'

const TEXT_COLOR = 0x795547
const cells = ['cell1', 'cell2', 'cell3', 'cell4', 'cell5'] as const
/** Milliseconds within which players cannot react to a new mail yet. */
const REACTION_TIME = 300

/** The mailbox. Mails keep their places while it is open. */
export class MailTabPanel extends NxBaseTabPanel<ShejiaoModule, typeof mailPanel2> {
  private readonly list = new RowList(
    this.getChildByName('itemLayer__1'),
    (mail: MailItemInfo) => new MailItemView(mail),
    (mail) => this.setSelect(mail),
  )
  private readonly text = this.keep(
    app.uiFactory.newRichLabel(this.getChildByName('contentView').width, '', TEXT_COLOR, 22),
  )
  private readonly grids = cells.map((name) =>
    this.getChildByName(name).addChild(app.uiFactory.newItemGrid({ cellBackground: false })),
  )
  /** The index of the open mail in the list. */
  private openIndex = 0
  /** When the open mail was last replaced, because it had been deleted. */
  private replacedAt = Number.NEGATIVE_INFINITY

  constructor(place: TabPlace<ShejiaoModule>) {
    super(place, 'mailPanel2.ExportJson')
    gameData.mailInfo.isOpenMailPanel = true
    this.atEnd(() => {
      gameData.mailInfo.isOpenMailPanel = false
      gameData.mailInfo.sortMail()
    })
    this.text.setNodeContentSize()
    onPress(this.getChildByName('acceptAllBtn'), () => this.take(gameData.mailInfo.mails))
    onPress(this.getChildByName('acceptBtn'), () => this.takeSelected())
    onPress(this.getChildByName('deleteBtn'), () => this.deleteSelected(), { ignoresSecondTap: true })
    this.updateView()
    const { mailInfo, eventTypes } = gameData
    this.listen(mailInfo, eventTypes.common_mailListUpdate, this.updateView)
    this.listen(app.eventBus, eventTypes.common_mailItemChange, this.updateContent)
    this.listen(app.eventBus, eventTypes.common_mailItemUpdate, this.onMailUpdate)
    this.listen(app.eventBus, eventTypes.common_closePopups, this.closeWindow)
  }

  // Display

  /** The open mail stays open. If it was deleted, the one that takes its place opens. */
  private updateView() {
    const { mails } = gameData.mailInfo
    const { chosen } = this.list
    const next = mails[Math.min(this.openIndex, mails.length - 1)]
    this.list.show(mails, false)
    if (chosen && mails.includes(chosen)) this.choose(chosen)
    else if (next) {
      if (chosen) this.replacedAt = platform.clock.elapsed()
      return this.setSelect(next)
    }
    this.updateContent()
  }

  private setSelect(mail: MailItemInfo) {
    if (mail === this.list.chosen) return
    this.choose(mail)
    if (!mail.read) {
      mail.setRead(true)
      app.selfDataMessageSender.sendReadMail(mail.id)
    }
    this.updateContent()
    this.showText(mail)
  }
  private choose(mail: MailItemInfo) {
    this.list.choose(mail)
    this.openIndex = gameData.mailInfo.mails.indexOf(mail)
  }
  private showText({ title, content, sendTime }: MailItemInfo) {
    this.getChildByName('contentTitleLabel').setString(title)
    this.getChildByName('dateLabel').setString(gameData.serverTime.secondsToDateString6(sendTime))
    this.text.setString(content || ' ')
    this.getChildByName('contentView').showContent(this.text)
  }

  /** The open mail may have been sent again with changes. */
  private onMailUpdate({ data: id }: EventOf<'common_mailItemUpdate'>) {
    const { chosen } = this.list
    if (id !== chosen?.id) return
    this.updateContent()
    this.showText(chosen)
  }

  /** Shows the items of the mail and the possible actions. */
  private updateContent() {
    const { mails } = gameData.mailInfo
    const { chosen } = this.list
    this.getChildByName('letter').setVisible(mails.length > 0)
    this.getChildByName('empty').setVisible(!mails.length)
    const isFull = chosen?.hasUntakenAttachment() ?? false
    for (const [i, grid] of this.grids.entries()) grid.setInfo(isFull ? chosen?.attachments[i] : undefined)
    setNxBtnEnabled(this.getChildByName('acceptBtn'), isFull)
    setNxBtnEnabled(this.getChildByName('deleteBtn'), mails.length > 0)
    const isAnyFull = mails.some((mail) => mail.hasUntakenAttachment())
    setNxBtnEnabled(this.getChildByName('acceptAllBtn'), isAnyFull)
  }

  // Actions

  private take(mails: readonly MailItemInfo[]) {
    const ids = checkMailItem(mails)
    if (ids?.length) app.selfDataMessageSender.sendTakeMailAttachments(ids)
  }
  private takeSelected() {
    const { chosen } = this.list
    if (chosen) this.take([chosen])
  }
  private deleteSelected() {
    // On a slow connection, players tap again just as the answer arrives. They do not mean the next mail.
    if (platform.clock.elapsed() - this.replacedAt < REACTION_TIME) return
    const { chosen } = this.list
    if (chosen?.hasUntakenAttachment()) say('请领取附件后再删除邮件')
    else if (chosen) gameData.mailInfo.deleteMailById(chosen.id)
  }
  protected override vmwareClickHandler({ data }: EventOf<'guide_click_btn'>) {
    if (data === GUIDECLICKTYPE.CLICK_MAIL_GET) this.takeSelected()
  }

  /** While another tab is open, the window stays. */
  private closeWindow() {
    if (this.getParent()) this.module.controller.dispose()
  }
}
