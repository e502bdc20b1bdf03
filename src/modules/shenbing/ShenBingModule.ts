import { WindowModule } from '../../ui/panels/WindowModule'
import { ShenBingController } from './ShenBingController'

/** The divine weapon: its growth, looks and dragon patterns. */
export class ShenBingModule extends WindowModule {
  readonly controller = new ShenBingController(this)
}
