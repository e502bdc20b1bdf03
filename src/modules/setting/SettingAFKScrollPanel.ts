import { gameData } from '../../core/app'
import { GAMESETTINGTYPE } from '../../data/types/GameSettingType'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import type { settingAFKScrollPanelTest } from './SettingAFKScrollPanel.layout'

const { TONGZHITYPE1, TONGZHITYPE5, AUTOSMELT, AUTOSELL, AUTOANGERSKILL } = GAMESETTINGTYPE
const switches = [
  ['autoBuyBackBtn', TONGZHITYPE1],
  ['autoJoinTeamBtn', TONGZHITYPE5],
  ['autoSwallowBtn', AUTOSMELT],
  ['autoSellBtn', AUTOSELL],
  ['fightValueBtn', AUTOANGERSKILL],
] as const

/** Height of the tappable area above and below a switch. */
const REACH = 11

/** The switches of auto-fight. */
export class SettingAFKScrollPanel extends NxNode<typeof settingAFKScrollPanelTest> {
  constructor() {
    super('settingAFKScrollPanelTest.ExportJson')
    const { settingInfo, selfPlayerInfo, eventTypes } = gameData
    for (const [name, key] of switches) {
      const button = this.getChildByName(name)
      const toggle = () => {
        settingInfo.setSetByType(key, !settingInfo.getSetByType(key))
        this.showStates()
      }
      onPress(button, toggle, inList)
      button.extendTouchArea(0, -REACH, 0, 2 * REACH)
    }
    this.showStates()
    // The switch for the rage skill depends on the level.
    this.listen(selfPlayerInfo, eventTypes.playerInfo_levelUpdate, this.showStates)
  }

  private showStates() {
    for (const [name, key] of switches) {
      const isOn = gameData.settingInfo.getSetByType(key)
      this.getChildByName(name).setFrame(isOn ? 'btnNew/ui_btn103_1.png' : 'btnNew/ui_btn103.png')
    }
  }
}
