import { WindowModule } from '../../ui/panels/WindowModule'
import { PartnerController } from './PartnerController'

/** The partner, who fights at the player's side: its growth, looks, equipment and skills. */
export class PartnerModule extends WindowModule {
  readonly controller = new PartnerController(this)
}
