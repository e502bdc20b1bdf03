import { WindowModule } from '../../ui/panels/WindowModule'
import { ShejiaoController } from './ShejiaoController'

/** What others write to the player. */
export class ShejiaoModule extends WindowModule {
  readonly controller = new ShejiaoController(this)
}
