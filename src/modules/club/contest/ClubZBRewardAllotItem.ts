import { NxNode } from '../../../ui/display/NxNode'
import type { clubZBRewardAllotItem } from './ClubZBRewardAllotPanel.layout'

/** Somebody who can be given an award. */
export class ClubZBRewardAllotItem extends NxNode<typeof clubZBRewardAllotItem> {
  constructor(name: string) {
    super('clubZBRewardAllotItem.ExportJson')
    this.getChildByName('nameLabel').setString(name)
  }
}
