import { NxNode } from '../../../ui/display/NxNode'
import type { clubZBRewardAllotItem } from './ClubZBRewardAllotPanel.layout'

/** A member who can receive an award. */
export class ClubZBRewardAllotItem extends NxNode<typeof clubZBRewardAllotItem> {
  constructor(name: string) {
    super('clubZBRewardAllotItem.ExportJson')
    this.getChildByName('nameLabel').setString(name)
  }
}
