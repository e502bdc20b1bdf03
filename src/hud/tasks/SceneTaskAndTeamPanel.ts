import type { ScenePanelController } from '../ScenePanelController'
import { SideTabPanel } from '../SideTabPanel'
import { SceneTaskView } from './SceneTaskView'

/** The panel of tasks and team members. */
export class SceneTaskAndTeamPanel extends SideTabPanel {
  constructor(controller: ScenePanelController) {
    super({
      captions: ['任务', '组队'],
      tabX: [50, 156],
      newPage: () => new SceneTaskView(controller),
      pageY: -2,
      foldX: 229,
      foldButtonSteps: 15,
    })
  }
}
