import { MS } from '../../core/utils/times'
import { MoviceScenePanel } from './MoviceScenePanel'

/** The player sees everything, and can touch nothing. */
export class MoviceSceneLockPanel extends MoviceScenePanel {
  constructor() {
    super('boardNew/ui_alphaBoard.png')
  }

  /** −1 until it is hidden, unless it has been told of an end before. */
  show(seconds = -1) {
    if (!this.getParent()) this.open()
    if (seconds !== -1) this.endAfter(seconds * MS.second)
  }
}
