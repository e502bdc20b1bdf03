import { app, gameData } from '../../core/app'
import type { TeamApplyItemInfo } from '../../data/team/TeamApplyItemInfo'
import { onPress } from '../../ui/display/onPress'
import { RowList } from '../../ui/lists/RowList'
import { BasePanel } from '../../ui/panels/BasePanel'
import { TeamApplyItem } from './TeamApplyItem'
import type { teamApplyListPanel } from './TeamApplyListPanel.layout'

/** Players who want to join the own team. */
export class TeamApplyListPanel extends BasePanel<typeof teamApplyListPanel> {
  private readonly list = new RowList(
    this.getChildByName('scrollView__1'),
    (application: TeamApplyItemInfo, index) => new TeamApplyItem(application, index),
  ).withSign(this.getChildByName('empty'))

  constructor() {
    super('teamApplyListPanel.ExportJson')
    const { teamInfo, eventTypes } = gameData
    onPress(this.getChildByName('allAgreeBtn'), () => this.answerAll(true))
    onPress(this.getChildByName('allRefuseBtn'), () => this.answerAll(false))
    for (const name of ['checkBoxBtn', 'checkBoxTips'] as const) {
      onPress(this.getChildByName(name), () => app.teamMessageSender.sendAutoEnterTeam(!teamInfo.isAutoAgree))
    }
    this.listen(teamInfo, eventTypes.team_infoUpdate, this.updateView)
    this.listen(teamInfo, eventTypes.team_applyList_update, this.updateView)
    this.updateView()
  }

  private updateView() {
    const { teamInfo, eventTypes } = gameData
    const { applyList, isAutoAgree } = teamInfo
    this.list.show(applyList, false)
    this.getChildByName('checkBoxBtn').setFrame(`btnNew/ui_checkBox${isAutoAgree ? 2 : 1}.png`)
    // Marks the applications as seen.
    teamInfo.bHasApplyed = false
    teamInfo.announce(eventTypes.team_applyIcon_update)
  }
  private answerAll(isAccepted: boolean) {
    const { teamInfo } = gameData
    for (const { roleId } of teamInfo.applyList) app.teamMessageSender.sendApplyListDeal(isAccepted, roleId)
    this.dispose()
    teamInfo.clearTeamApplyList()
  }
}
