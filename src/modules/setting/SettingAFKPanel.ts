import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { legibleColor } from '../../ui/text/legibleColor'
import type { settingAFKPanel } from './SettingAFKPanel.layout'
import { SettingAFKScrollPanel } from './SettingAFKScrollPanel'

/** The settings of auto-fight, and the remaining offline training time. */
export class SettingAFKPanel extends NxNode<typeof settingAFKPanel> {
  constructor() {
    super('settingAFKPanel.ExportJson')
    this.getChildByName('localScrollView').showContent(new SettingAFKScrollPanel())
    this.getChildByName('AFKTime').setColor(legibleColor(COLORTYPE.green, COLORTYPE.brown))
    this.showTime()
    this.listen(gameData.dailyActivityInfo, gameData.eventTypes.daily_offlineTimeUpdate, this.showTime)
    onPress(this.getChildByName('addAFKTimeBtn'), () => app.itemUseTester.addOfflineTime())
  }

  private showTime() {
    this.getChildByName('AFKTime').setString(gameData.dailyActivityInfo.offlineTimeToString())
  }
}
