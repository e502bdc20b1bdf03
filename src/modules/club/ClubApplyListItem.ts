import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import type { ClubApplyInfo } from '../../data/club/ClubApplyInfo'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import type { clubApplyListItem } from './ClubApplyListPanel.layout'

/** An application. The row stays until the server has answered. */
export class ClubApplyListItem extends NxNode<typeof clubApplyListItem> {
  private readonly replying = new OneRequest()

  constructor(
    private readonly application: ClubApplyInfo,
    index: number,
  ) {
    super('clubApplyListItem.ExportJson')
    const { name, career, careerLv, level, fightPower } = application
    this.getChildByName('bgImg').setVisible(index % 2 === 0)
    this.getChildByName('nickName').setString(name)
    this.getChildByName('jobLabel').setString(CAREERSEXTYPE.getCareerName(career, careerLv))
    this.getChildByName('levelLevel').setString(level)
    this.getChildByName('battlePower').setString(fightPower)
    onPress(this.getChildByName('refuseBtn'), () => this.reply(false), { ignoresSecondTap: true })
    onPress(this.getChildByName('agreeBtn'), () => this.agree(), { ignoresSecondTap: true })
  }

  private agree() {
    const { clubInfo, selfPlayerInfo } = gameData
    if (clubInfo.memberNum >= clubInfo.getMaxMemberCount(selfPlayerInfo.clubLevel)) return say('帮派人数已满！')
    this.reply(true)
  }
  private reply(isAccepted: boolean) {
    this.replying.send(() => app.clubMessageSender.sendClubApplyReply(isAccepted, this.application.roleId))
  }
}
