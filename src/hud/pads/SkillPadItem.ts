import { NxNode } from '../../ui/display/NxNode'

/** A button of the skill pad. */
export class SkillPadItem extends NxNode {
  /** Its lower left corner, where a newly learned skill flies to. */
  getDisplayPos() {
    return { x: this.x, y: this.y }
  }
  show() {
    this.setVisible(true)
  }
  hide() {
    this.setVisible(false)
  }
}
