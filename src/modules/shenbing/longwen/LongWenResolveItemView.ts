import { app } from '../../../core/app'
import { LONGWENTYPE, type LongWenItemInfo } from '../../../data/forge/LongWenItemInfo'
import { NxNode } from '../../../ui/display/NxNode'
import { LoneWenIcon } from '../../../ui/grids/LoneWenIcon'
import type { longWenResolveItemView } from './LongWenResloveView.layout'
import { newAttributeRow, showPatternName } from './patternTexts'

const MIDDLE = 72
const ICON_Y = 140
const TOP_ROW = 35
const ROW_HEIGHT = 27

/** A pattern with its attributes, or essence with its value. */
export class LongWenResolveItemView extends NxNode<typeof longWenResolveItemView> {
  readonly clickZone = this.addChild(app.uiFactory.newBoard('boardNew/ui_alphaBoard.png', 110, 120), 99)
  private readonly chosenMark = this.addChild(app.uiFactory.newBoard('cellNew/ui_cellImg13.png', 90, 98), 99)

  constructor(readonly item: LongWenItemInfo) {
    super('longWenResolveItemView.ExportJson')
    this.clickZone.setPosition(MIDDLE, 130)
    this.chosenMark.setPosition(MIDDLE, ICON_Y)
    this.addChild(new LoneWenIcon(item, { showTip: false })).setPosition(MIDDLE, ICON_Y)
    if (item.type === LONGWENTYPE.essence) {
      showPatternName(this.getChildByName('txtName'), item, `x${item.count}`)
      this.getChildByName('txtFen').setString(`分解+${item.getResolveNum()}`)
      return
    }
    showPatternName(this.getChildByName('txtName'), item)
    for (const [i, attribute] of item.myAttr.entries()) {
      const row = this.addChild(newAttributeRow(attribute))
      row.setPosition((this.width - row.getTotalWidth()) / 2, TOP_ROW - i * ROW_HEIGHT)
    }
  }

  setSelect(selected: boolean) {
    this.chosenMark.setVisible(selected)
  }
}
