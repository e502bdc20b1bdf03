import { WindowModule } from '../../ui/panels/WindowModule'
import { XunBaoController } from './XunBaoController'

/** Treasure hunts for equipment and dragon patterns, and the shop for their points. */
export class XunBaoModule extends WindowModule {
  readonly controller = new XunBaoController(this)
}
