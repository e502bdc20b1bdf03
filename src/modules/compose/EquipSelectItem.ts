import { app } from '../../core/app'
import type { ComposeEquipSelectPartInfo } from '../../data/tables/ComposeEquipSelectPartInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import type { composeEquipTypeItem } from './EquipSelectView.layout'
import { type Grade, recipeOf } from './equipGrades'

export class EquipSelectItem extends NxNode<typeof composeEquipTypeItem> {
  private readonly grid = this.getChildByName('cell').addChild(app.uiFactory.newItemGrid({ ownTouch: false }))

  constructor(private readonly part: ComposeEquipSelectPartInfo) {
    super('composeEquipTypeItem.ExportJson')
    this.grid.setIsShowEffect(false)
    this.getChildByName('nameLabel').setColor(COLORTYPE.brown)
    this.getChildByName('nameLabel').setString(part.partName)
  }

  /** Stays empty if the grade has no recipe for this part. */
  showGrade(grade: Grade) {
    this.grid.setTemplateInfo(recipeOf(grade, this.part.partType)?.results[0]?.template)
  }
}
