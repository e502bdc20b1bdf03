import { WindowModule } from '../../ui/panels/WindowModule'
import { SevenDayController } from './SevenDayController'

export class SevenDayModule extends WindowModule {
  readonly controller = new SevenDayController(this)
}
