import { WindowModule } from '../../ui/panels/WindowModule'
import { RoleFashionController } from './RoleFashionController'

/** Clothes and back ornaments. */
export class RoleFashionModule extends WindowModule {
  readonly controller = new RoleFashionController(this)
}
