import { MS } from '../../core/utils/times'
import { MoviceScenePanel } from './MoviceScenePanel'

/** Blocks all touches but hides nothing. */
export class MoviceSceneLockPanel extends MoviceScenePanel {
  constructor() {
    super('boardNew/ui_alphaBoard.png')
  }

  /** −1 = until `hide` is called, unless another end was set before. */
  show(seconds = -1) {
    if (!this.getParent()) this.open()
    if (seconds !== -1) this.endAfter(seconds * MS.second)
  }
}
