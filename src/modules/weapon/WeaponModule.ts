import { WindowModule } from '../../ui/panels/WindowModule'
import { WeaponController } from './WeaponController'

/** Strengthens the worn pieces. */
export class WeaponModule extends WindowModule {
  readonly controller = new WeaponController(this)
}
