import type { ComposeEquipSelectPartInfo } from '../../data/tables/ComposeEquipSelectPartInfo'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { EquipSelectItem } from './EquipSelectItem'
import type { composeEquipSelectView } from './EquipSelectView.layout'
import { type Grade, partsOf } from './equipGrades'

const COLUMNS = 3

/** The parts of a grade, with the result for each. */
export class EquipSelectView extends NxNode<typeof composeEquipSelectView> {
  /** By the part's id. */
  private readonly items = new Map<number, EquipSelectItem>()

  constructor(private readonly onChosen: (partType: number) => void) {
    super('composeEquipSelectView.ExportJson')
  }

  showGrade(grade: Grade) {
    this.getChildByName('emptyBg').setVisible(false)
    this.getChildByName('emptyLabel').setVisible(false)
    for (const item of this.items.values()) item.setVisible(false)
    for (const [i, part] of partsOf(grade).entries()) {
      const item = this.items.get(part.id) ?? this.newItem(part, i)
      item.setVisible(true)
      item.showGrade(grade)
    }
  }
  private newItem(part: ComposeEquipSelectPartInfo, index: number) {
    const item = this.getChildByName('typeListView').addChild(new EquipSelectItem(part))
    item.setPosition(240 * (index % COLUMNS) + 2, 362 - 110 * Math.floor(index / COLUMNS))
    onPress(item, () => this.onChosen(part.partType))
    this.items.set(part.id, item)
    return item
  }
}
