import { WindowModule } from '../../ui/panels/WindowModule'
import { ChengJiuController } from './ChengJiuController'

export class ChengJiuModule extends WindowModule {
  readonly controller = new ChengJiuController(this)
}
