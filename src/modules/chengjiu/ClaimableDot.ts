import { app, gameData } from '../../core/app'
import type { AchieveTemplateInfo } from '../../data/tables/AchieveTemplateInfo'
import { NxNode } from '../../ui/display/NxNode'

/** The red dot on a button, visible while one of its achievements can be claimed. */
export class ClaimableDot extends NxNode {
  constructor(private readonly achievements: readonly AchieveTemplateInfo[]) {
    super()
    const { achievementInfo, eventTypes } = gameData
    this.addChild(app.uiFactory.newNxSprite()).setFrame('flagNew/ui_flagImg1.png')
    this.setPosition(226, 66)
    this.update()
    this.listen(achievementInfo, eventTypes.playerInfo_achievementInfoUpdate, this.update)
  }
  private update() {
    this.setVisible(gameData.achievementInfo.canClaimSome(this.achievements))
  }
}
