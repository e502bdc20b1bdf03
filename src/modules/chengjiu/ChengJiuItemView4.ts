import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { AchievementState, type AchieveTemplateInfo } from '../../data/tables/AchieveTemplateInfo'
import { newAwardCell } from '../../ui/dialogs/newAwardCell'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import type { chengjiuBtnView4 } from './ChengJiuPanel.layout'

/** An achievement with progress, points and award. The row shows the state at its creation. */
export class ChengJiuItemView4 extends NxNode<typeof chengjiuBtnView4> {
  private readonly request = new OneRequest()

  constructor(achievement: AchieveTemplateInfo) {
    super('chengjiuBtnView4.ExportJson')
    const { id, description, success_award: points, item_list: awards } = achievement
    this.getChildByName('name').setString(description)
    this.getChildByName('description').setString(progressOf(achievement))
    this.getChildByName('chengjiunum').setString(points)
    for (const [i, name] of (['celllayer_1', 'celllayer_2'] as const).entries()) {
      const [templateId, count = 1] = awards[i] ?? []
      if (templateId) this.getChildByName(name).addChild(newAwardCell({ templateId, count }, { swallow: false }))
    }
    const flag = gameData.achievementInfo.achievementInfoList[id]?.flag
    this.getChildByName('hasflag').setVisible(flag === AchievementState.claimed)
    this.getChildByName('reward').setVisible(flag === AchievementState.claimable)
    const claim = () => this.request.send(() => app.selfDataMessageSender.sendChengJiuReward(id))
    onPress(this.getChildByName('reward'), claim, inList)
  }
}

/** Returns the condition and the player's progress. */
function progressOf({ cond_description: text, condition: [[kind = 0, target = 0] = []] }: AchieveTemplateInfo) {
  const count = gameData.achievementInfo.accInfoList.get(kind)
  return count ? `${text}(${Math.min(count, target)}/${target})` : text
}
