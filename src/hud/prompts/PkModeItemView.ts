import { COLORTYPE } from '../../data/types/ColorType'
import { NxNode } from '../../ui/display/NxNode'
import type { pkModeItemView } from './PkModePanel.layout'

const descriptions = ['不能攻击任何人', '不能攻击队友和盟友', '可以攻击任何人', '可攻击非本竞技方的玩家']

/** A fight mode in the list. Not selected at first. */
export class PkModeItemView extends NxNode<typeof pkModeItemView> {
  constructor(pkValue: number) {
    super('pkModeItemView.ExportJson')
    this.getChildByName('_tagPic').setFrame(`sceneIconNew/ui_pkBtn${pkValue}.png`)
    this.getChildByName('_despLabel').setString(descriptions[pkValue] ?? '')
    this.setSelect(false)
  }

  setSelect(selected: boolean) {
    this.getChildByName('_selectBg').setVisible(selected)
    this.getChildByName('_unSelectBg').setVisible(!selected)
    this.getChildByName('_despLabel').setColor(selected ? COLORTYPE.brown : COLORTYPE.white)
  }
}
