import { WindowModule } from '../../ui/panels/WindowModule'
import { ShejiaoController } from './ShejiaoController'

/** Friends and mails. */
export class ShejiaoModule extends WindowModule {
  readonly controller = new ShejiaoController(this)
}
