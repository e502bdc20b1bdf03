import { app, gameData } from '../../../core/app'
import type { ItemInfo } from '../../../data/items/ItemInfo'
import { CATEGORYTYPE } from '../../../data/types/CategoryType'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { onPress } from '../../../ui/display/onPress'
import { RowList } from '../../../ui/lists/RowList'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { CopyExpDrugItemView, gainOf } from './CopyExpDrugItemView'
import type { copyExpDrugPanel } from './CopyExpDrugPanel.layout'

/** The player's experience potions, the best first. */
export class CopyExpDrugPanel extends BasePanel<typeof copyExpDrugPanel> {
  private readonly list = new RowList(
    this.getChildByName('itemContiner__1'),
    (potion: ItemInfo) => new CopyExpDrugItemView(potion),
  )

  constructor() {
    super('copyExpDrugPanel.ExportJson')
    onPress(this.getChildByName('btn0'), () => app.moduleManager.openModule(MODULETYPE.shop, [PANELTABTYPE.shopTab4]))
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagUpdate, this.updateList)
    this.updateList()
  }

  private updateList() {
    const potions = gameData.bagInfo.getItemsByCategory(CATEGORYTYPE.EXP_DRUG).sort((a, b) => gainOf(b) - gainOf(a))
    const hasSome = potions.length > 0
    this.getChildByName('txt0').setVisible(hasSome)
    this.getChildByName('txtHasNo').setVisible(!hasSome)
    this.getChildByName('btn0').setVisible(!hasSome)
    this.list.show(potions)
  }
}
