import { app } from '../../../core/app'
import type { EventId } from '../../../data/types/EventType'
import type { LocalIconController } from '../LocalIconController'
import { MenuIcon } from './MenuIcon'

/** Sells something in the experience dungeon. Its red dot disappears with the first tap. */
export class CopyExpIconView extends MenuIcon {
  constructor(owner: LocalIconController, picture: string, event: EventId<undefined>) {
    super(owner, {
      picture,
      act: () => {
        this.setRedDot(false)
        app.eventBus.announce(event)
      },
    })
  }
  override start() {
    super.start()
    this.setRedDot(true)
  }
}
