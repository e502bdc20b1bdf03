import { WindowModule } from '../../ui/panels/WindowModule'
import { HorseController } from './HorseController'

/** The mount: its growth, looks and pills. */
export class HorseModule extends WindowModule {
  readonly controller = new HorseController(this)
}
