import { after } from '../../../core/after'
import { app, gameData } from '../../../core/app'
import type { EventOf } from '../../../core/GameEvent'
import { say } from '../../../core/say'
import { COPYTYPE } from '../../../data/types/CopyType'
import { FUNCTIONTIPTYPE } from '../../../data/types/FunctionTipType'
import { SOUNDTYPE } from '../../../data/types/SoundType'
import { PAIR_BATTLES_A_DAY } from '../../../data/war/warRules'
import { PairMatch } from '../../../net/war/warMessages'
import { CaptionMode } from '../../../ui/bars/caption'
import { ExpShowView } from '../../../ui/bars/ExpShowView'
import type { NxNode } from '../../../ui/display/NxNode'
import { notifyAtEnd } from '../../../ui/display/notifyAtEnd'
import { blockTaps, onPress } from '../../../ui/display/onPress'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { WarModule } from '../WarModule'
import { War2v2ChestView } from './War2v2ChestView'
import type { war2v2Panel } from './War2v2Panel.layout'
import { War2v2PanelInfoView } from './War2v2PanelInfoView'

const BAR_WIDTH = 323
const CHEST_DISTANCE = 155
/** The number of battles for each box. */
const targets = [1, 3, 5]
const { self_2v2, mate_2v2, leader_2v2 } = FUNCTIONTIPTYPE

/** The pair battle: the player and his partner, the entrance, and the daily rewards. */
export class War2v2Panel extends NxBaseTabPanel<WarModule, typeof war2v2Panel> {
  private readonly bar = this.getChildByName('barPos').addChild(new ExpShowView(BAR_WIDTH, undefined, CaptionMode.none))
  private readonly chests = this.newChests()
  private isMatching = false

  constructor(place: TabPlace<WarModule>) {
    super(place, 'war2v2Panel.ExportJson')
    const { eventTypes, selfPlayerInfo, warInfo } = gameData
    const { war2v2Info } = warInfo
    this.addChild(new War2v2PanelInfoView(() => this.clickMatch()))
    this.getChildByName('titleImg0').loadOutPic(`warSportsCarrerImg${selfPlayerInfo.career}.png`)
    this.getChildByName('txtMyName').setString(selfPlayerInfo.roleName)
    blockTaps(this.getChildByName('veil'))
    onPress(this.getChildByName('enterBtn'), () => this.cancelMatch())
    this.onTap(this.getChildByName('btnMy'), (x, y) => this.openMenu(self_2v2, x, y))
    this.onTap(this.getChildByName('btnOther'), (x, y) => this.tapMate(x, y))
    this.listen(war2v2Info, eventTypes.war_2v2_team_info, this.teamInfoUpdate)
    this.listen(war2v2Info, eventTypes.common_2v2_match_return, this.matchReturn)
    this.listen(war2v2Info, eventTypes.common_2v2_reward, this.rewardUpdate)
    this.teamInfoUpdate()
    notifyAtEnd(this, () => this.isMatching && app.warMessageSender.send2v2match(PairMatch.cancel))
    // Pending invitations open above this window, so wait until it is open.
    this.atEnd(after(0, () => war2v2Info.announce(eventTypes.war_2v2_invite_info)))
  }
  private newChests() {
    const awards = gameData.templates.activityRankAwardTemplateList.getEntriesByType(COPYTYPE.WAR2v2_ID)
    return targets.map((_, i) => {
      const chest = this.getChildByName('barPos').addChild(new War2v2ChestView(i + 1, awards?.[i]))
      chest.setPositionX(i * CHEST_DISTANCE)
      return chest
    })
  }
  private onTap(button: NxNode, act: (x: number, y: number) => void) {
    button.addListener(this, (_button, _phase, x, y) => {
      app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
      act(x, y)
    })
  }

  private teamInfoUpdate() {
    const { mateID, mateCareer, mateName } = gameData.warInfo.war2v2Info
    this.getChildByName('btnMy').setTouchEnabled(mateID > 0)
    this.getChildByName('titleImg1').loadOutPic(`warSportsCarrerImg${mateID ? mateCareer : 0}.png`)
    this.getChildByName('txtOtherName').setString(mateID ? mateName : '邀请队友')
    this.rewardUpdate()
  }
  private rewardUpdate() {
    const { todayJoinNum, hasGetRewardLst } = gameData.warInfo.war2v2Info
    this.bar.setNum(todayJoinNum, PAIR_BATTLES_A_DAY)
    for (const [i, target] of targets.entries()) {
      this.chests[i]?.setData(target, hasGetRewardLst.includes(target), todayJoinNum)
    }
  }

  private tapMate(x: number, y: number) {
    const { mateID, mateIsLeader } = gameData.warInfo.war2v2Info
    if (mateID) this.openMenu(mateIsLeader ? mate_2v2 : leader_2v2, x, y)
    else app.eventBus.announce(gameData.eventTypes.common_2v2_invite_panel)
  }
  private openMenu(kind: number, x: number, y: number) {
    const { mateID: id, mateServerId: serverId, mateName: name } = gameData.warInfo.war2v2Info
    app.tipManager.showFunctionTip(kind, { id, serverId, name, pos: { x, y } })
  }

  // Searching for opponents

  /** Whether the own role has fought all battles of the day. */
  private get isUsedUp() {
    return gameData.warInfo.war2v2Info.todayJoinNum >= PAIR_BATTLES_A_DAY
  }
  private showMatching(isMatching: boolean) {
    this.isMatching = isMatching
    this.getChildByName('layerMatch').setVisible(isMatching)
  }
  private clickMatch() {
    this.showMatching(true)
    app.warMessageSender.send2v2match(PairMatch.start)
  }
  private cancelMatch() {
    if (this.isUsedUp) return say('今日参加次数已满5次!')
    this.showMatching(false)
    app.warMessageSender.send2v2match(PairMatch.cancel)
  }
  private matchReturn({ data: success }: EventOf<'common_2v2_match_return'>) {
    this.showMatching(false)
    if (!success) say(this.isUsedUp ? '今日参加次数已满5次!' : '队友参加次数已满！')
  }
}
