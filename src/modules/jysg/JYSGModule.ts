import { WindowModule } from '../../ui/panels/WindowModule'
import { JYSGController } from './JYSGController'

/** The quest for a skill, which has four stages. */
export class JYSGModule extends WindowModule {
  readonly controller = new JYSGController(this)
}
