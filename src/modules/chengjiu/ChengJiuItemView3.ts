import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { AchievementState, type AchieveTemplateInfo } from '../../data/tables/AchieveTemplateInfo'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import { FigureIconView } from '../../ui/effects/FigureIconView'
import type { chengjiuBtnView3 } from './ChengJiuZongLanView.layout'

/** An achievement that brings a title. The row shows the state at its creation. */
export class ChengJiuItemView3 extends NxNode<typeof chengjiuBtnView3> {
  private readonly request = new OneRequest()

  constructor({ id, description, cond_description: condition, title_id: titleId }: AchieveTemplateInfo) {
    super('chengjiuBtnView3.ExportJson')
    this.getChildByName('name').setString(description)
    this.getChildByName('description').setString(condition)
    this.addChild(new FigureIconView(titleId), 99).setPosition(449, 67)
    const flag = gameData.achievementInfo.achievementInfoList[id]?.flag
    const isClaimed = flag === AchievementState.claimed
    this.getChildByName('hasflag_0').setFrame(isClaimed ? 'flagNew/ui_hasGotFlag.png' : 'flagNew/ui_notFinishFlag.png')
    this.getChildByName('hasflag_0').setVisible(flag !== AchievementState.claimable)
    this.getChildByName('reward').setVisible(flag === AchievementState.claimable)
    const claim = () => this.request.send(() => app.selfDataMessageSender.sendChengJiuReward(id))
    onPress(this.getChildByName('reward'), claim, inList)
  }
}
