import { app } from '../../core/app'
import type { NxLabel } from '../display/NxLabel'
import type { NxNode } from '../display/NxNode'
import { onPress } from '../display/onPress'
import { BasePanel } from '../panels/BasePanel'
import { DELETE_KEY } from './Keypad'
import { NumberBoardPanel } from './NumberBoardPanel'
import type { numSettingPanel } from './NumSettingPanel.layout'

const HIGHEST_LEVEL = 999
const HIGHEST_POWER = 1_000_000_000

/** What a guild asks of those who would like to join. */
export class NumSettingPanel extends BasePanel<typeof numSettingPanel> {
  private readonly level
  private readonly power

  constructor(level = 0, power = 0) {
    super('numSettingPanel.ExportJson')
    const child = this.getChildByName.bind(this)
    this.level = this.newField(level, HIGHEST_LEVEL, child('minLabel'), child('highBoard'))
    this.power = this.newField(power, HIGHEST_POWER, child('lowLabel'), child('lowBoard'))
    onPress(child('highAddBtn'), () => this.level.set(this.level.value + 1))
    onPress(child('highMinusBtn'), () => this.level.set(this.level.value - 1))
    onPress(child('lowAddBtn'), () => this.power.set(this.power.value + 1))
    onPress(child('lowMinusBtn'), () => this.power.set(this.power.value - 1))
    onPress(child('closeBtn'), () => this.dispose())
    onPress(child('cancelBtn'), () => this.dispose())
    onPress(child('okBtn'), () => {
      app.clubMessageSender.sendClubApplyLevelLimit(this.level.value, this.power.value)
      this.dispose()
    })
  }

  private newField(value: number, limit: number, label: NxLabel, board: NxNode) {
    const field = new Field(label, limit)
    field.set(value)
    onPress(board, () => {
      field.isFresh = true
      this.keep(new NumberBoardPanel({ onKey: (key) => field.type(key) })).openAt(board)
    })
    return field
  }
}

/** A number that refuses to leave its range. */
class Field {
  value = 0
  /** The next digit takes the place of the whole number. */
  isFresh = false

  constructor(
    private readonly label: NxLabel,
    private readonly limit: number,
  ) {}

  set(value: number) {
    if (value < 0 || value > this.limit) return
    this.value = value
    this.label.setString(value)
  }
  type(key: number) {
    const tens = this.isFresh ? 0 : this.value * 10
    this.isFresh = false
    this.set(key === DELETE_KEY ? 0 : tens + key)
  }
}
