import { app, gameData } from '../../core/app'
import type { ClubApplyInfo } from '../../data/club/ClubApplyInfo'
import { onPress } from '../../ui/display/onPress'
import { RowList } from '../../ui/lists/RowList'
import { ClubApplyListItem } from './ClubApplyListItem'
import type { clubApplyListPanel } from './ClubApplyListPanel.layout'
import { ClubPanel } from './ClubPanel'

/** Stands for all applicants in place of a role id. */
const ALL = 0

/** Players who have applied to the own guild. */
export class ClubApplyListPanel extends ClubPanel<typeof clubApplyListPanel> {
  private readonly list = new RowList(
    this.getChildByName('scrollView__1'),
    (application: ClubApplyInfo, index) => new ClubApplyListItem(application, index),
  ).withSign(this.getChildByName('empty'))

  constructor() {
    super('clubApplyListPanel.ExportJson')
    onPress(this.getChildByName('allAgreeBtn'), () => this.answerAll(true))
    onPress(this.getChildByName('allRefuseBtn'), () => this.answerAll(false))
    this.listen(gameData.clubInfo, gameData.eventTypes.club_applyListUpdate, this.updateView)
    app.clubMessageSender.sendReqClubApplyList()
  }

  private updateView() {
    this.list.show(gameData.clubInfo.applyList, false)
  }
  private answerAll(isAccepted: boolean) {
    app.clubMessageSender.sendClubApplyReply(isAccepted, ALL)
    this.dispose()
  }
}
