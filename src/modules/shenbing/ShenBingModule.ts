import { WindowModule } from '../../ui/panels/WindowModule'
import { ShenBingController } from './ShenBingController'

/** The divine weapon: how it grows, how it looks, and the dragon patterns in it. */
export class ShenBingModule extends WindowModule {
  readonly controller = new ShenBingController(this)
}
