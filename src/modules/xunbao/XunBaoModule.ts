import { WindowModule } from '../../ui/panels/WindowModule'
import { XunBaoController } from './XunBaoController'

/** Treasure hunts: for equipment, for dragon patterns, and the shop that takes their points. */
export class XunBaoModule extends WindowModule {
  readonly controller = new XunBaoController(this)
}
