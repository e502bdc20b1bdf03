import { WindowModule } from '../../ui/panels/WindowModule'
import { RankController } from './RankController'

export class RankModule extends WindowModule {
  readonly controller = new RankController(this)
}
