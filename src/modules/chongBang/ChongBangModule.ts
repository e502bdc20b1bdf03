import { WindowModule } from '../../ui/panels/WindowModule'
import { ChongBangController } from './ChongBangController'

export class ChongBangModule extends WindowModule {
  readonly controller = new ChongBangController(this)
}
