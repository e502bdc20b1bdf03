import type { ScenePanelController } from '../ScenePanelController'
import { SelfHeadView } from './SelfHeadView'

/** The bars that show who is playing and who is being fought. */
export class HeadViewController {
  readonly selfHeadView = new SelfHeadView()

  constructor(readonly controller: ScenePanelController) {}

  dispose() {
    this.selfHeadView.dispose()
  }
}
