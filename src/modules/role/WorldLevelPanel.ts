import { app, gameData } from '../../core/app'
import { onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { wordLevelPanel } from './WorldLevelPanel.layout'

/** Shows the world level and the experience bonus for players below it. */
export class WorldLevelPanel extends BasePanel<typeof wordLevelPanel> {
  constructor() {
    super('wordLevelPanel.ExportJson')
    onPress(this.getChildByName('modifyBtn1'), () => this.dispose())
    this.wordLevelInfo()
    this.listen(app.eventBus, gameData.eventTypes.worldLevel_Info_update, this.wordLevelInfo)
  }

  private wordLevelInfo() {
    const { worldLv, wordLvAdd } = gameData.selfPlayerInfo
    this.getChildByName('txtLv').setString(worldLv)
    this.getChildByName('txtEtc').setString(`${wordLvAdd}%`)
  }
}
