import { NxNode } from '../../ui/display/NxNode'

/**
 * The dialog with a character of the map. Whoever opens it hangs it into the top layer, at (0, 0), and says whom the
 * player talks to; it asks `hideNpcPanel` of the panel controller to close it, and is used again.
 */
export class NpcPanel extends NxNode {
  /** A task that the character offers or takes back; −1 for a few words only. */
  setTask(_npcId: number, _taskId: number) {}

  /** Leaves the screen, and does nothing more by itself. */
  hide() {
    this.removeFromParent()
  }
}
