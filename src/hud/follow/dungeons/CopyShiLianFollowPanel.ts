import type { ScenePanelController } from '../../ScenePanelController'
import type { copyShilianFollowPanel } from './CopyShiLianFollowPanel.layout'
import { killTarget } from './killTarget'
import { StarFollowPanel } from './StarFollowPanel'

const WIDTH = 205

/** The panel of the trial. */
export class CopyShiLianFollowPanel extends StarFollowPanel<typeof copyShilianFollowPanel> {
  protected override readonly starY = 221

  constructor(controller: ScenePanelController) {
    super(controller, 'copyShilianFollowPanel.ExportJson')
  }
  protected override updateTarget() {
    const { copySceneInfo } = this
    const label = this.getChildByName('targetLabel')
    label.setString(`第${copySceneInfo.wave}波:击杀${killTarget(copySceneInfo)}`)
    label.fitWidth(WIDTH)
  }
  protected override copyFinishUpdate() {
    super.copyFinishUpdate()
    this.initDropChecker()
  }
}
