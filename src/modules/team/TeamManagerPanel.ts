import { app, gameData } from '../../core/app'
import type { FrameCallback } from '../../core/FrameTicker'
import { SecondCounter } from '../../core/SecondCounter'
import { say } from '../../core/say'
import type { TeamTarget } from '../../data/team/TeamInfo'
import { ButtonRest } from '../../ui/display/ButtonRest'
import { inList, onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { BasePanel } from '../../ui/panels/BasePanel'
import { TeamBtnItem } from './TeamBtnItem'
import { TeamListView } from './TeamListView'
import type { teamManagerPanel } from './TeamManagerPanel.layout'
import { TeamSelfView } from './TeamSelfView'

type Aim = Pick<TeamTarget, 'aimCopyId' | 'missionId'>

/** Seconds between two refreshes. */
const REFRESH_PAUSE = 3

/** The team window: finding a team, and managing the own one. */
export class TeamManagerPanel extends BasePanel<typeof teamManagerPanel> {
  private readonly items = gameData.teamInfo.getTeamCopyList().map((target) => new TeamBtnItem(target))
  private readonly listView = this.getChildByName('rightImg').addChild(new TeamListView())
  private readonly selfView = this.getChildByName('selfPos').addChild(new TeamSelfView())
  private readonly refreshRest = this.keep(new ButtonRest(this.getChildByName('freshBtn')))
  private readonly callPause = this.keep(new SecondCounter((left) => this.showCallPause(left)))
  /** Seconds until the leader can call for members again. */
  private callSeconds = 0
  private selected: TeamBtnItem | undefined
  /** The target of the own team, as last sent by the server. */
  private teamItem = this.findTeamItem()
  /** Whether the leader has selected another target that the server has not confirmed yet. */
  private isChangingAim = false
  private aimFrames = 0

  constructor({ aimCopyId, missionId }: Aim = gameData.teamInfo) {
    super('teamManagerPanel.ExportJson')
    const { teamInfo, eventTypes } = gameData
    const column = this.getChildByName('listView__1')
    for (const item of this.items) {
      column.pushItem(item)
      onPress(item, () => this.onItemClick(item), inList)
    }
    onPress(this.getChildByName('freshBtn'), () => this.refresh())
    onPress(this.getChildByName('autoEnterBtn'), () => this.toggleSearch(), { ignoresSecondTap: true })
    onPress(this.getChildByName('autoMateBtn'), () => this.toggleSearch(), { ignoresSecondTap: true })
    onPress(this.getChildByName('createTeamBtn'), () => this.createTeam())
    onPress(this.getChildByName('callBtn'), () => this.callForPlayers())
    onPress(this.getChildByName('enterCopyBtn'), () => this.enterCopy())
    this.listen(teamInfo, eventTypes.team_infoUpdate, this.updateView)

    this.select(this.findItem({ aimCopyId, missionId }) ?? this.items[0])
    if (this.selected) column.jumpToItem(this.selected)
    if (teamInfo.teamId > 0 && missionId !== teamInfo.missionId) {
      app.teamMessageSender.sendMidifyTeamAim(aimCopyId, missionId)
    }
    this.callPause.start(teamInfo.checkCallCD())
    this.updateView()
  }

  // Target

  private get target(): Aim {
    return this.selected?.target ?? gameData.teamInfo
  }
  private findItem({ aimCopyId, missionId }: Aim) {
    return this.items.find(({ target }) => target.aimCopyId === aimCopyId && target.missionId === missionId)
  }
  private findTeamItem() {
    return gameData.teamInfo.teamId > 0 ? this.findItem(gameData.teamInfo) : undefined
  }

  private onItemClick(item: TeamBtnItem) {
    const { teamInfo } = gameData
    if (teamInfo.isMating) return say('匹配中不能更换组队目标')
    if (teamInfo.teamId > 0 && !teamInfo.selfIsLeader()) return say('只有队长可以切换目标')
    this.select(item)
    if (!teamInfo.selfIsLeader()) return
    this.selfView.setTarget(item.target)
    this.isChangingAim = true
    this.everyFrame(this.aimTick)
  }
  private select(item: TeamBtnItem | undefined) {
    if (!item || item === this.selected) return
    this.selected?.setSelect(false)
    this.selected = item
    item.setSelect(true)
    this.listView.setTarget(item.target)
    this.updateEnterBtn()
  }
  /** Sends the new target after half a second, and again until the server has accepted it. */
  private readonly aimTick: FrameCallback = (_seconds, frames) => {
    this.aimFrames += frames
    if (this.aimFrames <= app.ticker.frames30) return
    this.aimFrames = 0
    const { aimCopyId, missionId } = this.target
    const isLeader = gameData.teamInfo.selfIsLeader()
    this.isChangingAim = isLeader && missionId !== gameData.teamInfo.missionId
    if (this.isChangingAim) return app.teamMessageSender.sendMidifyTeamAim(aimCopyId, missionId)
    app.ticker.removeFrameCallback(this.aimTick, this)
    // The player is no longer the leader.
    if (!isLeader) this.select(this.teamItem)
  }
  /** Follows the target when another leader has changed it or the player has joined another team. */
  private followTeam() {
    const before = this.teamItem
    this.teamItem = this.findTeamItem()
    if (this.teamItem !== before && !this.isChangingAim) this.select(this.teamItem)
  }

  // Actions

  private updateView() {
    const { teamInfo } = gameData
    const hasTeam = teamInfo.teamId > 0
    this.followTeam()
    for (const name of ['freshBtn', 'autoEnterBtn', 'createTeamBtn'] as const) {
      this.getChildByName(name).setVisible(!hasTeam)
    }
    for (const name of ['callBtn', 'autoMateBtn', 'enterCopyBtn'] as const)
      this.getChildByName(name).setVisible(hasTeam)
    for (const name of ['autoEnterBtn', 'autoMateBtn'] as const) {
      this.getChildByName(name).setCaption(teamInfo.isMating ? '取消匹配' : '自动匹配')
    }
    setNxBtnEnabled(this.getChildByName('autoMateBtn'), teamInfo.selfIsLeader())
    this.updateCallBtn()
    this.updateEnterBtn()
    const showsOwn = hasTeam || teamInfo.isMating
    this.getChildByName('rightImg').setVisible(!showsOwn)
    this.selfView.setVisible(showsOwn)
  }
  private updateEnterBtn() {
    const canEnter = gameData.teamInfo.selfIsLeader() && this.target.aimCopyId !== 0
    setNxBtnEnabled(this.getChildByName('enterCopyBtn'), canEnter)
  }
  private updateCallBtn() {
    const { teamInfo } = gameData
    const canCall = !this.callSeconds && teamInfo.selfIsLeader() && !teamInfo.isSpecialTeam()
    const button = this.getChildByName('callBtn')
    button.setCaption(this.callSeconds ? `一键喊话(${this.callSeconds})` : '一键喊话')
    setNxBtnEnabled(button, canCall)
  }
  private showCallPause(left: number) {
    this.callSeconds = left
    this.updateCallBtn()
  }

  private refresh() {
    this.refreshRest.start(REFRESH_PAUSE)
    app.teamMessageSender.sendAllTeamInfo()
  }
  /** Starts or stops searching for members or for a team. */
  private toggleSearch() {
    const { aimCopyId, missionId } = this.target
    if (!aimCopyId) return say('只能匹配组队副本')
    app.teamMessageSender.sendModifyStatus(!gameData.teamInfo.isMating, aimCopyId, missionId)
  }
  private createTeam() {
    const { aimCopyId, missionId } = this.target
    if (gameData.teamInfo.isMating) app.teamMessageSender.sendModifyStatus(false, aimCopyId, missionId)
    app.teamMessageSender.sendCreateTeam(aimCopyId, missionId)
  }
  private callForPlayers() {
    const { teamInfo, serverTime } = gameData
    this.callPause.start(teamInfo.callCD)
    app.teamMessageSender.sendCallForPlayer()
    teamInfo.lastSendCallTime = serverTime.getServerTimeSec()
  }

  private enterCopy() {
    const { aimCopyId, missionId } = this.target
    // The server invites members to the target that it knows, so send a new one first.
    if (this.isChangingAim) app.teamMessageSender.sendMidifyTeamAim(aimCopyId, missionId)
    const enter = () => app.copyTester.enterCopy(aimCopyId, { missionId, show: true })
    if (gameData.teamInfo.teamMembers.length > 1) return enter()
    gameData.ask('队伍内只有一个人，确定要进入吗？', enter)
  }
}
