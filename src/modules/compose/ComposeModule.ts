import { WindowModule } from '../../ui/panels/WindowModule'
import { ComposeController } from './ComposeController'

/** Combines items into others, by recipes. */
export class ComposeModule extends WindowModule {
  readonly controller = new ComposeController(this)
}
