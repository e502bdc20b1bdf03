import { NxNode } from '../display/NxNode'
import type { comboBoxItem } from './ComboBoxItem.layout'

/** One choice of a combo box. */
export class ComboBoxItem extends NxNode<typeof comboBoxItem> {
  constructor(text: string) {
    super('comboBoxItem.ExportJson')
    this.getChildByName('itemLabel').setString(text)
  }
}
