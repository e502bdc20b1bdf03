import { gameData } from '../../core/app'
import { NxNode } from '../../ui/display/NxNode'
import type { shenBingBallView } from './ShenBingCuiLianPanel.layout'

/** One of the steps of a tier. It lights up when the weapon has taken it. */
export class ShenBingBallView extends NxNode<typeof shenBingBallView> {
  constructor(
    /** From 1 on. */
    private readonly index: number,
  ) {
    super('shenBingBallView.ExportJson')
  }

  /** The steps that are taken. */
  setData(step: number) {
    const lit = `cellNew/ui_ball${gameData.selfPlayerInfo.career}.png`
    this.getChildByName('ballIcon').setFrame(this.index > step ? 'cellNew/ui_cellImg9.png' : lit)
    this.getChildByName('selectImg').setVisible(this.index === step + 1)
  }
}
