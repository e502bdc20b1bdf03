import type { ItemInfo } from '../../data/items/ItemInfo'
import type { ComposeTemplateInfo } from '../../data/tables/ComposeTemplateInfo'
import { WindowController } from '../../ui/panels/WindowController'
import type { ComposeModule } from './ComposeModule'
import { ComposeModulePanel } from './ComposeModulePanel'
import { ComposeSelectPanel } from './ComposeSelectPanel'
import { ComposeTip } from './ComposeTip'

export class ComposeController extends WindowController<ComposeModule, ComposeModulePanel> {
  protected newPanel = () => new ComposeModulePanel(this.module)

  /**
   * Lets the player choose an item for the slot. The choice is announced with `selectionId`, the id of the requesting
   * page.
   */
  showComposeSelectPanel(selectionId: number, slotIndex: number, isWanted: (item: ItemInfo) => boolean) {
    new ComposeSelectPanel(selectionId, slotIndex, isWanted).show()
  }
  showComposeTipPanel(recipe: ComposeTemplateInfo) {
    new ComposeTip(recipe).show()
  }
}
