import type { NxLabel } from '../display/NxLabel'
import type { NxNode } from '../display/NxNode'
import { onPress } from '../display/onPress'
import { NumberBoardPanel } from './NumberBoardPanel'
import { TypedNumber } from './TypedNumber'

interface NumberFieldOptions {
  value: number
  maximum: number
  /** Called with the initial value and each new one. */
  onChange?: (value: number) => void
}

/** A number field on a panel. A tap opens the number keys, and the first key starts a new number. */
export class NumberField extends TypedNumber {
  constructor(board: NxNode, label: NxLabel, { value, maximum, onChange }: NumberFieldOptions) {
    const show = (value: number) => {
      label.setString(value)
      onChange?.(value)
    }
    super({ value, maximum, deletesAll: true, refusesMore: true, onChange: show })
    show(this.value)
    onPress(board, () => {
      this.startOver()
      const keys = new NumberBoardPanel({ onKey: (key) => this.type(key) })
      board.atEnd(() => keys.dispose())
      keys.openAt(board)
    })
  }
}
