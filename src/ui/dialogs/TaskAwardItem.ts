import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../display/NxNode'
import { legibleColor } from '../text/legibleColor'
import { type Award, newAwardCell } from './newAwardCell'
import type { taskAwardItem } from './TaskAwardItem.layout'

/** An award with its name below it. */
export class TaskAwardItem extends NxNode<typeof taskAwardItem> {
  constructor(award: Award) {
    super('taskAwardItem.ExportJson')
    const grid = this.getChildByName('itemBg').addChild(newAwardCell(award))
    const item = grid.getInfo()
    const name = this.getChildByName('nameLabel')
    name.setString(item?.name ?? '')
    name.setColor(legibleColor(COLORTYPE.getColorByQuality(item?.quality), COLORTYPE.system))
    name.fitWidth(this.width)
  }
}
