import { app, gameData } from '../../core/app'
import { onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import { NumberField } from './NumberField'
import type { numSettingPanel } from './NumSettingPanel.layout'

const HIGHEST_LEVEL = 999
const HIGHEST_POWER = 1_000_000_000

/** Sets the minimum level and battle power for joining the guild. */
export class NumSettingPanel extends BasePanel<typeof numSettingPanel> {
  constructor(minLevel = 0, minPower = 0) {
    super('numSettingPanel.ExportJson')
    const child = this.getChildByName.bind(this)
    const level = new NumberField(child('highBoard'), child('minLabel'), { value: minLevel, maximum: HIGHEST_LEVEL })
    const power = new NumberField(child('lowBoard'), child('lowLabel'), { value: minPower, maximum: HIGHEST_POWER })
    onPress(child('highAddBtn'), () => level.step(1))
    onPress(child('highMinusBtn'), () => level.step(-1))
    onPress(child('lowAddBtn'), () => power.step(1))
    onPress(child('lowMinusBtn'), () => power.step(-1))
    onPress(child('cancelBtn'), () => this.dispose())
    onPress(child('okBtn'), () => {
      app.clubMessageSender.sendClubApplyLevelLimit(level.value, power.value)
      this.dispose()
    })
    this.listen(gameData.selfPlayerInfo, gameData.eventTypes.playerInfo_clubIdChange, this.dispose)
  }
}
