import { app } from '../../../core/app'
import { TO_THE_END } from '../../../data/welfare/boardRules'
import { NxNode } from '../../../ui/display/NxNode'
import type { actMiJingGridItem } from './MiJingPanel.layout'

/** Marks a square that sends the player forward. */
export class MiJingGridItem extends NxNode<typeof actMiJingGridItem> {
  constructor(effectId: number, squares: number, isMirrored: boolean) {
    super('actMiJingGridItem.ExportJson')
    this.getChildByName('numLabel').setString(squares)
    if (squares === TO_THE_END) {
      this.getChildByName('label1').setString('直飞终点')
      this.getChildByName('label1').setPositionX(36)
      this.getChildByName('numLabel').setString('')
      this.getChildByName('label2').setString('')
    }
    const effect = app.effectFactory.attachEffect(effectId, { container: this, position: { x: 34, y: 34 } })
    if (isMirrored) effect?.setScaleX(-1)
  }
}
