import { WindowController } from '../../ui/panels/WindowController'
import type { RankModule } from './RankModule'
import { RankPanel } from './RankPanel'

export class RankController extends WindowController<RankModule, RankPanel> {
  protected newPanel = () => new RankPanel()
}
