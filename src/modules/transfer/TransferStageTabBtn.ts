import { gameData } from '../../core/app'
import { CareerTaskState } from '../../data/career/ZhuanZhiInfo'
import type { TaskTemplateInfo } from '../../data/tables/TaskTemplateInfo'
import { NAMETYPE } from '../../data/types/NameType'
import { NxNode } from '../../ui/display/NxNode'
import type { transferStageBtn } from './TransferStageView.layout'

/** A task for a career level. It is marked as soon as it is done, even before it was handed in. */
export class TransferStageTabBtn extends NxNode<typeof transferStageBtn> {
  constructor(stage: number, { id }: TaskTemplateInfo) {
    super('transferStageBtn.ExportJson')
    this.getChildByName('label1').setString(`阶段${NAMETYPE.toChineseNumber(stage)}`)
    this.getChildByName('icon2').setVisible(gameData.zhuanZhiInfo.getItemState(id) >= CareerTaskState.ready)
  }

  setSelect(selected: boolean) {
    this.getChildByName('selectBg').setFrame(`boardNew/ui_board${selected ? 101 : 102}.png`)
  }
}
