import { app } from '../../core/app'
import type { NxLabel } from '../display/NxLabel'
import type { NxNode } from '../display/NxNode'
import { onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import { NumberBoardPanel } from './NumberBoardPanel'
import type { numSettingPanel } from './NumSettingPanel.layout'
import { TypedNumber } from './TypedNumber'

const HIGHEST_LEVEL = 999
const HIGHEST_POWER = 1_000_000_000

/** What a guild asks of those who would like to join. */
export class NumSettingPanel extends BasePanel<typeof numSettingPanel> {
  constructor(minLevel = 0, minPower = 0) {
    super('numSettingPanel.ExportJson')
    const child = this.getChildByName.bind(this)
    const level = this.newField(minLevel, HIGHEST_LEVEL, child('minLabel'), child('highBoard'))
    const power = this.newField(minPower, HIGHEST_POWER, child('lowLabel'), child('lowBoard'))
    onPress(child('highAddBtn'), () => level.step(1))
    onPress(child('highMinusBtn'), () => level.step(-1))
    onPress(child('lowAddBtn'), () => power.step(1))
    onPress(child('lowMinusBtn'), () => power.step(-1))
    onPress(child('closeBtn'), () => this.dispose())
    onPress(child('cancelBtn'), () => this.dispose())
    onPress(child('okBtn'), () => {
      app.clubMessageSender.sendClubApplyLevelLimit(level.value, power.value)
      this.dispose()
    })
  }

  private newField(value: number, maximum: number, label: NxLabel, board: NxNode) {
    const onChange = (value: number) => label.setString(value)
    const number = new TypedNumber({ value, maximum, deletesAll: true, refusesMore: true, onChange })
    onChange(number.value)
    onPress(board, () => {
      number.startOver()
      this.keep(new NumberBoardPanel({ onKey: (key) => number.type(key) })).openAt(board)
    })
    return number
  }
}
