import { WindowModule } from '../../ui/panels/WindowModule'
import { WelfareController } from './WelfareController'

export class WelfareModule extends WindowModule {
  readonly controller = new WelfareController(this)
}
