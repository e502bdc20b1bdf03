import { NxNode } from '../display/NxNode'
import type { limitListItem } from './LimitListItem.layout'

/** One choice of a filter. */
export class LimitListItem extends NxNode<typeof limitListItem> {
  constructor(text: string) {
    super('limitListItem.ExportJson')
    this.getChildByName('levelLabel').setString(text)
    this.setSelect(false)
  }

  setSelect(selected: boolean) {
    this.getChildByName('selectImg').setVisible(selected)
    this.getChildByName('selectIcon').setVisible(selected)
  }
}
