import { app } from '../../../core/app'
import type { EventId } from '../../../data/types/EventType'
import type { LocalIconController } from '../LocalIconController'
import { MenuIcon } from './MenuIcon'

/** What the experience dungeon has to sell. Its red flag goes with the first tap. */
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
