import { app, gameData } from '../../core/app'
import type { TeamMemberInfo } from '../../data/team/TeamMemberInfo'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { COLORTYPE } from '../../data/types/ColorType'
import { FUNCTIONTIPTYPE } from '../../data/types/FunctionTipType'
import { LEVELTYPE } from '../../data/types/LevelType'
import { showWhereabouts } from '../../hud/tasks/teamMarks'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { showNameInRow } from '../../ui/text/showNameInRow'
import { TeamInvitePanel } from './TeamInvitePanel'
import type { teamSelfItem } from './TeamSelfView.layout'

export type ShownMember = Pick<
  TeamMemberInfo,
  'roleId' | 'serverId' | 'nickName' | 'touxian' | 'level' | 'career' | 'careerLv' | 'mapId' | 'isOnline'
>

const NAME = { ranked: 212, plain: 137, right: 452 }

/** A place in the own team: a member, a member to be found, or a free place. */
export class TeamSelfItem extends NxNode<typeof teamSelfItem> {
  private readonly headIcon = this.getChildByName('headIcon')
  private headPath = ''
  private member: ShownMember | undefined

  constructor() {
    super('teamSelfItem.ExportJson')
    for (const name of ['plusIcon', 'plusTip'] as const) {
      onPress(this.getChildByName(name), () => new TeamInvitePanel().show())
    }
    onPress(this.getChildByName('optionBtn'), () => this.sendAway())
    onPress(this.headIcon, () => this.openMenu())
  }

  setData(member: ShownMember | undefined) {
    this.member = member
    const isSearching = !member && gameData.teamInfo.isMating
    this.getChildByName('plusIcon').setVisible(!member && !isSearching)
    this.getChildByName('tipLabel').setVisible(isSearching)
    this.headIcon.setVisible(!!member || isSearching)
    this.headIcon.setTouchEnabled(!!member)
    for (const name of ['levelBg', 'touxianImg', 'nameLabel', 'placeName'] as const) {
      this.getChildByName(name).setVisible(!!member)
    }
    this.showHead(member?.career ?? 0, member?.careerLv ?? 0)
    this.showStanding(member)
    if (member) this.showMember(member)
  }
  /** Loads the head only when it changes, because members report their position every few seconds. */
  private showHead(career: number, careerLevel: number) {
    const path = CAREERSEXTYPE.getHeadSquarePath(career, careerLevel)
    if (path !== this.headPath) this.headIcon.loadOutPic(path)
    this.headPath = path
  }
  private showMember(member: ShownMember) {
    const { level, nickName, touxian } = member
    const isPeak = LEVELTYPE.isPeak(level)
    // Elsewhere, these two plates are used the other way round.
    this.getChildByName('levelBg').setFrame(isPeak ? 'boardNew/ui_board27_2.png' : 'boardNew/ui_board27_1.png')
    this.getChildByName('levelLabel').setString(LEVELTYPE.getPlateNumber(level))
    showNameInRow(nickName, touxian, this.getChildByName('touxianImg'), this.getChildByName('nameLabel'), NAME)
    showWhereabouts(this.getChildByName('placeName'), member, COLORTYPE.brown)
  }
  private showStanding(member: ShownMember | undefined) {
    const { teamInfo } = gameData
    const hasTeam = !!member && teamInfo.teamId > 0
    const isOwn = this.isOwn
    const isLeader = hasTeam && member.roleId === teamInfo.leaderId
    this.getChildByName('captainIcon').setVisible(isLeader)
    this.getChildByName('selfIcon').setVisible(isOwn && !isLeader)
    const option = this.getChildByName('optionBtn')
    option.setVisible(hasTeam && (isOwn || teamInfo.selfIsLeader()))
    option.setCaption(isOwn ? '退出队伍' : '踢出队伍')
  }
  private get isOwn() {
    return this.member?.roleId === gameData.selfPlayerInfo.roleId
  }

  private openMenu() {
    if (!this.member || this.isOwn) return
    const { roleId: id, serverId, nickName: name, level } = this.member
    const { teamMember_1, teamMember_2 } = FUNCTIONTIPTYPE
    const pos = this.headIcon.toWorld(this.headIcon.width / 2, this.headIcon.height / 2)
    const kind = gameData.teamInfo.selfIsLeader() ? teamMember_2 : teamMember_1
    app.tipManager.showFunctionTip(kind, { id, serverId, name, level, isShowHead: true, pos })
  }
  /** Lets the player leave, or lets the leader remove a member. */
  private sendAway() {
    const { teamInfo } = gameData
    if (!this.member) return
    if (!this.isOwn) return app.teamMessageSender.sendTickOutTeam(this.member.roleId)
    if (teamInfo.selfIsLeader()) teamInfo.clearTeamApplyList()
    app.teamMessageSender.sendExitTeam()
  }
}
