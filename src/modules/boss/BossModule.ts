import { WindowModule } from '../../ui/panels/WindowModule'
import { BossController } from './BossController'

/** The bosses of the world, of the void realm and of their home: when they come, what they leave, who has killed them. */
export class BossModule extends WindowModule {
  readonly controller = new BossController(this)
}
