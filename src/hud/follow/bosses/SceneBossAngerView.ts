import { gameData } from '../../../core/app'
import { NxNode } from '../../../ui/display/NxNode'
import type { sceneBossAngelView } from './SceneBossAngerView.layout'

/** How angry the void realm is with the player. */
export class SceneBossAngerView extends NxNode<typeof sceneBossAngelView> {
  constructor() {
    super('SceneBossAngelView.ExportJson')
    this.updateAngerHandle()
    this.listen(gameData.bossInfo, gameData.eventTypes.bossXWJD_angerValue, this.updateAngerHandle)
  }
  private updateAngerHandle() {
    const anger = Math.max(0, gameData.bossInfo.xwjdAngerValue)
    this.getChildByName('angerBar').setPercent(anger)
    this.getChildByName('angerNumber').setNumber(anger)
  }
}
