import { NxNode } from '../../ui/display/NxNode'

/** The own role's bar, upper left: portrait, career, level, hit points, battle power and money. */
export class SelfHeadView extends NxNode {
  /** Shows the bar with what the own role is now. */
  updateView() {}
  /** Until `updateView`, or until another own role comes. */
  hide() {}
}
