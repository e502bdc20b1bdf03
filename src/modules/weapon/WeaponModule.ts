import { WindowModule } from '../../ui/panels/WindowModule'
import { WeaponController } from './WeaponController'

/** What makes the worn pieces stronger. */
export class WeaponModule extends WindowModule {
  readonly controller = new WeaponController(this)
}
