import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import { COLORTYPE } from '../../data/types/ColorType'
import { LEVELTYPE } from '../../data/types/LevelType'
import { SceneTaskExtraItem } from './SceneTaskExtraItem'

/** Leads to the character who gives escorts, and counts today's. Part of the agreed interface, not called yet. */
export class SceneTaskEscortItem extends SceneTaskExtraItem {
  readonly taskType = 99
  readonly canClick = false

  constructor() {
    super('[活]', '护送佳人')
    this.listen(gameData.selfPlayerInfo, gameData.eventTypes.playerInfo_levelUpdate, this.updateView)
    this.listen(gameData.huSongInfo, gameData.eventTypes.husong_countsUpdate, this.updateView)
    this.updateView()
  }

  private get isOpen() {
    return gameData.selfPlayerInfo.level >= LEVELTYPE.huSongLevel
  }
  private updateView() {
    const { completeNums, totalHusongNums } = gameData.huSongInfo
    this.say(`(${completeNums}/${totalHusongNums})`, this.isOpen ? COLORTYPE.grayWhite : COLORTYPE.red)
  }

  override doClick() {
    if (!this.isOpen) return say('等级不足')
    app.eventBus.announce(gameData.eventTypes.trigger_walkToNpc, gameData.templates.npcTemplateList.ESCORT_NPC_ID)
  }
}
