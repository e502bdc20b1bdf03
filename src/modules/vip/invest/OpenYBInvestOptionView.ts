import { NxNode } from '../../../ui/display/NxNode'
import { inList, onPress } from '../../../ui/display/onPress'
import type { openYBInvestOptionView } from './OpenYBInvestPanel.layout'

/** An investment plan to select. */
export class OpenYBInvestOptionView extends NxNode<typeof openYBInvestOptionView> {
  constructor(planLevel: number, onChoose: (planLevel: number) => void) {
    super('openYBInvestOptionView.ExportJson')
    this.getChildByName('Label_money').setString(planLevel)
    onPress(this.getChildByName('Image_bg'), () => onChoose(planLevel), inList)
  }
}
