import { NxNode } from '../../ui/display/NxNode'
import type { ScenePanelController } from '../ScenePanelController'

/** The joystick, lower left. */
export class ControlPadView extends NxNode {
  constructor(readonly controller: ScenePanelController) {
    super()
  }

  show() {
    this.setVisible(true)
  }
  hide() {
    this.setVisible(false)
  }
  /** It has no red dot. */
  updatePaoPaoNum() {}
}
