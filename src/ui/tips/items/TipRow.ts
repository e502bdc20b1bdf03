import { COLORTYPE } from '../../../data/types/ColorType'
import { NxNode } from '../../display/NxNode'
import { legibleColor } from '../../text/legibleColor'
import type { tipRow } from './TipRow.layout'

interface Fact {
  caption: string
  value: string | number
  color?: number
  icon?: string | undefined
}

/** A row for a value that depends on the day or on the player, such as a price or a limit. */
export class TipRow extends NxNode<typeof tipRow> {
  constructor({ caption, value, color = COLORTYPE.grayBrown, icon }: Fact) {
    super('tipRow.ExportJson')
    this.getChildByName('captionLabel').setString(caption)
    const label = this.getChildByName('valueLabel')
    label.setString(value)
    label.setColor(legibleColor(color, COLORTYPE.grayBrown))
    if (icon) this.getChildByName('icon').setFrame(icon)
  }
}
