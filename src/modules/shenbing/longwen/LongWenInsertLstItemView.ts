import type { LongWenItemInfo } from '../../../data/forge/LongWenItemInfo'
import { NxNode } from '../../../ui/display/NxNode'
import { LoneWenIcon } from '../../../ui/grids/LoneWenIcon'
import type { longWenInsertItemView } from './LongWenInsertLstView.layout'
import { newAttributeRow, showPatternName } from './patternTexts'

const ROW_HEIGHT = 27

export class LongWenInsertLstItemView extends NxNode<typeof longWenInsertItemView> {
  constructor(pattern: LongWenItemInfo, isBlocked: boolean) {
    super('longWenInsertItemView.ExportJson')
    this.addChild(new LoneWenIcon(pattern, { showTip: false })).setPosition(58, 65)
    showPatternName(this.getChildByName('nameLabel'), pattern)
    this.getChildByName('useFlag').setVisible(isBlocked)
    for (const [i, attribute] of pattern.myAttr.entries()) {
      this.addChild(newAttributeRow(attribute)).setPosition(116, 45 - i * ROW_HEIGHT)
    }
  }
}
