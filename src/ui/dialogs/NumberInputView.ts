import { NxNode } from '../display/NxNode'
import { onPress } from '../display/onPress'
import { NumberBoardPanel } from './NumberBoardPanel'
import type { numberInputView } from './NumberInputView.layout'
import { TypedNumber } from './TypedNumber'

interface NumberInputOptions {
  minimum?: number
  maximum?: number
  value?: number
  /** Called with each new value, which may be below the minimum while the player types. */
  onChange?: (value: number) => void
}

/** Chooses a count with plus, minus and number keys. */
export class NumberInputView extends NxNode<typeof numberInputView> {
  private readonly board = this.getChildByName('numBoard')
  private readonly number: TypedNumber

  constructor({ minimum = 0, maximum = 0, value = 0, onChange }: NumberInputOptions = {}) {
    super('numberInputView.ExportJson')
    const label = this.getChildByName('numLabel')
    const show = (value: number) => {
      label.setString(value)
      onChange?.(value)
    }
    const keys = { deletesAll: true, typesBelow: true, replacesDigit: true }
    this.number = new TypedNumber({ value, minimum, maximum, ...keys, onChange: show })
    label.setString(value)
    onPress(this.getChildByName('addBtn'), () => this.number.step(1))
    onPress(this.getChildByName('minusBtn'), () => this.number.step(-1))
    onPress(this.board, () => this.openKeys())
  }

  openKeys() {
    this.number.startOver()
    this.keep(new NumberBoardPanel({ onKey: (key) => this.number.type(key) })).openAt(this.board)
  }
}
