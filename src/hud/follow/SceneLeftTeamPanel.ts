import type { NxNode } from '../../ui/display/NxNode'
import type { ScenePanelController } from '../ScenePanelController'
import { SideTabPanel } from '../SideTabPanel'
import { BaseFollowPanel } from './BaseFollowPanel'

/** Looks like the task panel, with other content. It has its own way to fold. */
export abstract class SceneLeftTeamPanel extends BaseFollowPanel {
  protected readonly sideTabs: SideTabPanel

  constructor(controller: ScenePanelController, caption: string, newPage: () => NxNode) {
    super(controller)
    const captions = [caption, '组 队'] as const
    this.sideTabs = this.addChild(
      new SideTabPanel({ captions, tabX: [57, 171], newPage, pageY: -3, foldX: 244, foldButtonSteps: 10 }),
    )
  }
  override prepare() {
    this.initAutoAFK()
  }
}
