import type { AchieveTemplateInfo } from '../../data/tables/AchieveTemplateInfo'
import { NxNode } from '../../ui/display/NxNode'
import type { chengjiuBtnView2 } from './ChengJiuPanel.layout'
import { ClaimableDot } from './ClaimableDot'

/** A category of achievements. Its groups appear below when it is unfolded. */
export class ChengJiuItemView1 extends NxNode<typeof chengjiuBtnView2> {
  constructor(
    title: string,
    readonly groups: readonly (readonly AchieveTemplateInfo[])[],
  ) {
    super('chengjiuBtnView2.ExportJson')
    this.getChildByName('name').setString(title)
    this.addChild(new ClaimableDot(groups.flat()), 99)
  }
  setFolded(folded: boolean) {
    this.getChildByName('selectImg').setScaleY(folded ? 1 : -1)
  }
}
