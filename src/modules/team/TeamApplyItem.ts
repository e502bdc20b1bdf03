import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import type { TeamApplyItemInfo } from '../../data/team/TeamApplyItemInfo'
import { CAREERSEXTYPE } from '../../data/types/CareerSexType'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import type { teamApplyItem } from './TeamApplyListPanel.layout'

/** An application. An accepted player stays until the next list arrives, a refused one disappears at once. */
export class TeamApplyItem extends NxNode<typeof teamApplyItem> {
  private readonly agreeing = new OneRequest()

  constructor(application: TeamApplyItemInfo, index: number) {
    super('teamApplyItem.ExportJson')
    const { roleId, nickName, playerJob, careerLv, level, fightValue } = application
    this.getChildByName('bgImg').setVisible(index % 2 === 0)
    this.getChildByName('nickName').setString(nickName)
    this.getChildByName('jobLabel').setString(CAREERSEXTYPE.getCareerName(playerJob, careerLv))
    this.getChildByName('levelLevel').setString(level)
    this.getChildByName('battlePower').setString(fightValue)
    const agree = () => this.agreeing.send(() => app.teamMessageSender.sendApplyListDeal(true, roleId))
    const refuse = () => {
      app.teamMessageSender.sendApplyListDeal(false, roleId)
      gameData.teamInfo.removeApplyInfo(application)
    }
    onPress(this.getChildByName('agreeBtn'), agree, { ignoresSecondTap: true })
    onPress(this.getChildByName('refuseBtn'), refuse, { ignoresSecondTap: true })
  }
}
