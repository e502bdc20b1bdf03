import { NxNode } from '../../ui/display/NxNode'
import type { ScenePanelController } from '../ScenePanelController'

/** The own tasks and those that can be taken. A tap leads on with one. */
export class SceneTaskView extends NxNode {
  constructor(protected readonly controller: ScenePanelController) {
    super()
  }
}
