import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { ClubJob } from '../../data/club/ClubJob'
import type { ClubMemberInfo } from '../../data/club/ClubMemberInfo'
import { FUNCTIONTIPTYPE } from '../../data/types/FunctionTipType'
import { NumSettingPanel } from '../../ui/dialogs/NumSettingPanel'
import { onPress } from '../../ui/display/onPress'
import { RowList } from '../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { ClubApplyListPanel } from './ClubApplyListPanel'
import { ClubMembersItem } from './ClubMembersItem'
import type { clubMembersView } from './ClubMembersView.layout'
import type { ClubModule } from './ClubModule'

/** The members of the own guild. Leaders manage them and new applications here. */
export class ClubMembersView extends NxBaseTabPanel<ClubModule, typeof clubMembersView> {
  private readonly list = new RowList(
    this.getChildByName('scrollView__1'),
    (member: ClubMemberInfo, index) => new ClubMembersItem(upToDate(member), index),
    (member) => this.choose(member),
  )

  constructor(place: TabPlace<ClubModule>) {
    super(place, 'clubMembersView.ExportJson')
    const { clubInfo, eventTypes } = gameData
    onPress(this.getChildByName('settingBtn'), () =>
      new NumSettingPanel(clubInfo.applyMinLevel, clubInfo.minFight).show(),
    )
    for (const name of ['checkBoxBtn', 'checkBoxTips'] as const) {
      onPress(this.getChildByName(name), () => {
        app.clubMessageSender.sendSetClubAutoAccept(clubInfo.autoInCondition === 1 ? 0 : 1)
      })
    }
    onPress(this.getChildByName('applyListBtn'), () => {
      if (gameData.selfPlayerInfo.clubJob >= ClubJob.deputy) new ClubApplyListPanel().show()
      else say('仅帮主和副帮主有招收成员权限')
    })
    this.listen(clubInfo, eventTypes.club_membersUpdate, this.updateView)
    this.listen(clubInfo, eventTypes.club_memberListSingleRemove, this.updateView)
    this.listen(clubInfo, eventTypes.club_autoJoinUpdate, this.autoJoinUpdate)
    this.listen(clubInfo, eventTypes.club_selfDataUpdate, this.autoJoinUpdate)
    this.listen(clubInfo, eventTypes.club_applyListUpdate, this.updateRedDotIcon)
    this.updateView()
    this.autoJoinUpdate()
    this.updateRedDotIcon()
  }

  /** Keeps the scroll position. */
  private updateView() {
    this.list.show(gameData.clubInfo.memberList, false)
  }
  private autoJoinUpdate() {
    const { autoInCondition, selfJob } = gameData.clubInfo
    for (const name of ['settingBtn', 'checkBoxBtn', 'checkBoxTips'] as const) {
      this.getChildByName(name).setVisible(selfJob >= ClubJob.deputy)
    }
    this.getChildByName('checkBoxBtn').setFrame(`btnNew/ui_checkBox${autoInCondition === 1 ? 2 : 1}.png`)
  }
  private updateRedDotIcon() {
    this.getChildByName('applyListBtn').setRedDot(gameData.clubInfo.applyList.length)
  }

  /** Offers the actions for a member. */
  private choose(row: ClubMemberInfo) {
    const { screenHeight, selfPlayerInfo } = gameData
    this.list.choose(row)
    const member = upToDate(row)
    const { clubJob } = selfPlayerInfo
    const rules = clubJob === ClubJob.leader || (clubJob === ClubJob.deputy && member.job < ClubJob.deputy)
    app.tipManager.showFunctionTip(rules ? FUNCTIONTIPTYPE.clubMember_2 : FUNCTIONTIPTYPE.clubMember_1, {
      id: member.roleId,
      serverId: member.serverId,
      name: member.name,
      level: member.level,
      pos: { x: 415, y: screenHeight - 200 },
      isShowHead: true,
    })
  }
}

/** Returns what is known of a member now. It may have changed since the list was filled. */
const upToDate = (member: ClubMemberInfo) =>
  gameData.clubInfo.memberList.find(({ roleId }) => roleId === member.roleId) ?? member
