import { BaseIconView } from '../BaseIconView'

/** A button that is there only while something waits for the player. */
export class QuickSceneIconView extends BaseIconView {
  protected override readonly reach = { x: 33, y: 33 }
}
