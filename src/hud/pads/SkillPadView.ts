import { NxNode } from '../../ui/display/NxNode'
import type { ScenePanelController } from '../ScenePanelController'
import type { SkillPadItem } from './SkillPadItem'

/** The buttons with which the player fights, lower right. */
export class SkillPadView extends NxNode {
  /** By slot; guides point at them. */
  skillItemViews: SkillPadItem[] = []

  constructor(
    readonly controller: ScenePanelController,
    /** Where it hangs while it shows. */
    readonly container: NxNode,
  ) {
    super()
  }

  /** Its buttons anew, for another role. */
  initSkillBtnList() {}
  show() {}
  hide() {}
  /** Slides back in, unless `force` puts it there at once. */
  setFolded(_isFolded: boolean, _foldType: number, _force = false) {}
  /** It has no red dot. */
  updatePaoPaoNum() {}
}
