import { app, gameData } from '../../core/app'
import type { ClubListItemInfo } from '../../data/club/ClubListItemInfo'
import { ALERTTYPE } from '../../data/types/AlertType'
import { onPress } from '../../ui/display/onPress'
import { RowList } from '../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { ClubCreationView } from './ClubCreationView'
import { ClubListItem } from './ClubListItem'
import type { clubListView } from './ClubListView.layout'
import type { ClubModule } from './ClubModule'

/** All guilds of the server. Here players join, found or leave a guild. */
export class ClubListView extends NxBaseTabPanel<ClubModule, typeof clubListView> {
  private readonly list = new RowList(
    this.getChildByName('scrollView__1'),
    (club: ClubListItemInfo, index) => new ClubListItem(club, index),
  )

  constructor(place: TabPlace<ClubModule>) {
    super(place, 'clubListView.ExportJson')
    onPress(this.getChildByName('createClubBtn'), () => new ClubCreationView().show())
    onPress(this.getChildByName('allApplyBtn'), () => app.clubMessageSender.sendClubApplyAll())
    onPress(this.getChildByName('exitClubBtn'), () => this.askToLeave())
    const { clubListInfo, eventTypes, selfPlayerInfo } = gameData
    this.listen(clubListInfo, eventTypes.club_listUpdate, this.updateView)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_clubUpdate, this.updateBtnStatus)
    // The member counts have changed.
    this.listen(selfPlayerInfo, eventTypes.playerInfo_clubIdChange, () => app.clubMessageSender.sendReqClubList())
    this.updateBtnStatus()
    app.clubMessageSender.sendReqClubList()
    app.clubMessageSender.sendReqMyClubApplies()
  }

  private updateBtnStatus() {
    const hasClub = gameData.selfPlayerInfo.clubId > 0
    this.getChildByName('createClubBtn').setVisible(!hasClub)
    this.getChildByName('allApplyBtn').setVisible(!hasClub)
    this.getChildByName('exitClubBtn').setVisible(hasClub)
    this.getChildByName('operationLabel').setString(hasClub ? '联赛评级' : '操作')
  }
  private updateView() {
    this.list.show(gameData.clubListInfo.clubList)
  }

  /** A leader must hand over the guild first, unless he is its last member. In that case the guild is dissolved. */
  private askToLeave() {
    const { leaderName, memberNum } = gameData.clubInfo
    const isLeader = leaderName === gameData.selfPlayerInfo.roleName
    if (isLeader && memberNum > 1) {
      return gameData.getAlert().show(ALERTTYPE.notice, '当前帮派还有其他成员，请先移交帮主职位')
    }
    const warning = '退出帮派，帮派功法保留，帮派将解散，确定退出？'
    gameData.ask(isLeader ? warning : app.languagePack.getText('ClubInfoView.text29'), () => this.leave())
  }
  private leave() {
    app.clubMessageSender.sendClubExit()
    this.module.controller.dispose()
  }
}
