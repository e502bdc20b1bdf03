import { WindowModule } from '../../ui/panels/WindowModule'
import { JYSGController } from './JYSGController'

/** The quest that brings a skill in four stages. */
export class JYSGModule extends WindowModule {
  readonly controller = new JYSGController(this)
}
