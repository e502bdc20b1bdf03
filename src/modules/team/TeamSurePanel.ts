import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { SecondCounter } from '../../core/SecondCounter'
import { LEVELTYPE } from '../../data/types/LevelType'
import { TeamCopyReply } from '../../net/team/teamMessages'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { BasePanel } from '../../ui/panels/BasePanel'
import { lv } from '../../ui/text/lv'
import { TeamSureItem } from './TeamSureItem'
import type { teamSurePanel } from './TeamSurePanel.layout'

/** Seconds to answer. */
const ANSWER_TIME = 30

/** Asks the members whether they want to enter a dungeon. It stays open until the server or the player closes it. */
export class TeamSurePanel extends BasePanel<typeof teamSurePanel> {
  private readonly items = ([0, 1, 2] as const).map((place) =>
    this.getChildByName(`slot${place}`).addChild(new TeamSureItem(gameData.teamInfo.teamMembers[place])),
  )
  private readonly counter = this.keep(new SecondCounter((left) => this.count(left)))

  constructor() {
    super('teamSurePanel.ExportJson')
    const { teamInfo, eventTypes } = gameData
    const { aimCopyId, missionId, lowLevel, highLevel } = teamInfo
    const levels = [lowLevel, highLevel].map((level) => lv(LEVELTYPE.getLevel(level))).join('-')
    this.getChildByName('aimLabel').setString(`${teamInfo.getTeamAimDesc(aimCopyId, missionId)} ${levels}`)
    onPress(this.getChildByName('agreeBtn'), () => this.answer(TeamCopyReply.agree))
    onPress(this.getChildByName('rejectBtn'), () => this.answer(TeamCopyReply.refuse))
    onPress(this.getChildByName('closeBtn'), () => {
      app.teamMessageSender.sendApplyEnterTeamCopy(TeamCopyReply.refuse)
      this.dispose()
    })
    this.listen(teamInfo, eventTypes.applyEnterTeamCopy, this.showAgreement)
    this.counter.start(ANSWER_TIME)
    // The leader has agreed already.
    if (teamInfo.selfIsLeader()) this.setNoTouched()
  }

  private showAgreement({ data: roleId }: EventOf<'applyEnterTeamCopy'>) {
    this.items.find(({ member }) => member?.roleId === roleId)?.agree()
  }
  private answer(reply: number) {
    this.setNoTouched()
    app.teamMessageSender.sendApplyEnterTeamCopy(reply)
  }
  private setNoTouched() {
    for (const name of ['agreeBtn', 'rejectBtn'] as const) setNxBtnEnabled(this.getChildByName(name), false)
  }
  /** The timeout is sent even if the player has answered. */
  private count(left: number) {
    this.getChildByName('agreeBtn').setCaption(left ? `同意(${left})` : '同意')
    if (!left) app.teamMessageSender.sendApplyEnterTeamCopy(TeamCopyReply.timeOut)
  }
}
