import { WindowModule } from '../../ui/panels/WindowModule'
import { VipController } from './VipController'

/** Recharges and their benefits: VIP levels, rewards and investments. */
export class VipModule extends WindowModule {
  readonly controller = new VipController(this)
}
