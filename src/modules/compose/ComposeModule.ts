import { WindowModule } from '../../ui/panels/WindowModule'
import { ComposeController } from './ComposeController'

/** Makes one thing out of others, by recipes. */
export class ComposeModule extends WindowModule {
  readonly controller = new ComposeController(this)
}
