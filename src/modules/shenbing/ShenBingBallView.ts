import { gameData } from '../../core/app'
import { NxNode } from '../../ui/display/NxNode'
import type { shenBingBallView } from './ShenBingCuiLianPanel.layout'

/** A step of a tier. It lights up once the weapon has reached it. */
export class ShenBingBallView extends NxNode<typeof shenBingBallView> {
  constructor(
    /** From 1 on. */
    private readonly index: number,
  ) {
    super('shenBingBallView.ExportJson')
  }

  /** Takes the number of reached steps. */
  setData(step: number) {
    const lit = `cellNew/ui_ball${gameData.selfPlayerInfo.career}.png`
    this.getChildByName('ballIcon').setFrame(this.index > step ? 'cellNew/ui_cellImg9.png' : lit)
    this.getChildByName('selectImg').setVisible(this.index === step + 1)
  }
}
