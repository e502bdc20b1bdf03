import { WindowModule } from '../../ui/panels/WindowModule'
import { HorseController } from './HorseController'

/** The mount: how it grows, how it looks, and which pills it eats. */
export class HorseModule extends WindowModule {
  readonly controller = new HorseController(this)
}
