import { WindowModule } from '../../ui/panels/WindowModule'
import { BossController } from './BossController'

/** The bosses of the world, the void realm and their home: when they return, what they drop, who killed them. */
export class BossModule extends WindowModule {
  readonly controller = new BossController(this)
}
