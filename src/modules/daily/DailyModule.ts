import { WindowModule } from '../../ui/panels/WindowModule'
import { DailyController } from './DailyController'

/** What there is to do every day. */
export class DailyModule extends WindowModule {
  readonly controller = new DailyController(this)
}
