import { NxNode } from '../display/NxNode'
import { onPress } from '../display/onPress'
import { DELETE_KEY } from './Keypad'
import { NumberBoardPanel } from './NumberBoardPanel'
import type { numberInputView } from './NumberInputView.layout'

interface NumberInputOptions {
  minimum?: number
  maximum?: number
  value?: number
  /** Gets each new value. While it is typed it may lie below the minimum. */
  onChange?: (value: number) => void
}

/** A count to choose with a plus, a minus and number keys. */
export class NumberInputView extends NxNode<typeof numberInputView> {
  private readonly label = this.getChildByName('numLabel')
  private readonly board = this.getChildByName('numBoard')
  private readonly minimum: number
  private readonly maximum: number
  private value: number

  constructor(private readonly options: NumberInputOptions = {}) {
    super('numberInputView.ExportJson')
    const { minimum = 0, maximum = 0, value = 0 } = options
    this.minimum = minimum
    this.maximum = maximum
    this.value = value
    this.label.setString(value)
    onPress(this.getChildByName('addBtn'), () => this.value < maximum && this.setValue(this.value + 1))
    onPress(this.getChildByName('minusBtn'), () => this.value > minimum && this.setValue(this.value - 1))
    onPress(this.board, () => this.openKeys())
  }

  openKeys() {
    this.keep(new NumberBoardPanel({ onKey: (key) => this.type(key) })).openAt(this.board)
  }
  private type(key: number) {
    if (key === DELETE_KEY) return this.setValue(this.minimum)
    // With one place, each digit takes that of the last.
    const tens = this.maximum <= 9 ? 0 : this.value * 10
    this.setValue(Math.min(tens + key, this.maximum))
  }

  private setValue(value: number) {
    if (value === this.value) return
    this.value = value
    this.label.setString(value)
    this.options.onChange?.(value)
  }
}
