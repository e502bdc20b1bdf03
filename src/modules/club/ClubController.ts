import { WindowController } from '../../ui/panels/WindowController'
import type { ClubModule } from './ClubModule'
import { ClubModulePanel } from './ClubModulePanel'

export class ClubController extends WindowController<ClubModule, ClubModulePanel> {
  protected newPanel = () => new ClubModulePanel(this.module)
}
