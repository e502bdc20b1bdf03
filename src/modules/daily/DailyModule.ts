import { WindowModule } from '../../ui/panels/WindowModule'
import { DailyController } from './DailyController'

/** The tasks and activities of the day. */
export class DailyModule extends WindowModule {
  readonly controller = new DailyController(this)
}
