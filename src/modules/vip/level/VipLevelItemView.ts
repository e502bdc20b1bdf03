import { NxNode } from '../../../ui/display/NxNode'
import type { vipLevelItemView } from './VipLevelPanel.layout'

/** A VIP level to select. */
export class VipLevelItemView extends NxNode<typeof vipLevelItemView> {
  constructor(level: number) {
    super('vipLevelItemView.ExportJson')
    this.getChildByName('Label_19').setString(`VIP ${level}`)
  }

  setSelect(selected: boolean) {
    this.getChildByName('Image_3').setFrame(selected ? 'btnNew/ui_btn70.png' : 'btnNew/ui_btn71.png')
  }
}
