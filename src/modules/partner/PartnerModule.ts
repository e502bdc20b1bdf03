import { WindowModule } from '../../ui/panels/WindowModule'
import { PartnerController } from './PartnerController'

/** The partner, who fights at the player's side: how it grows, looks, dresses and learns. */
export class PartnerModule extends WindowModule {
  readonly controller = new PartnerController(this)
}
