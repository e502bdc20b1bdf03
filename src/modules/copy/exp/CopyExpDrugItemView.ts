import { app, gameData } from '../../../core/app'
import type { ItemInfo } from '../../../data/items/ItemInfo'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import type { copyExpDrugItem } from './CopyExpDrugPanel.layout'

/** Returns the experience bonus of a potion, in hundredths of a percent. */
export const gainOf = (potion: ItemInfo) => potion.template?.effectParams[1] ?? 0

/** An experience potion. */
export class CopyExpDrugItemView extends NxNode<typeof copyExpDrugItem> {
  constructor(potion: ItemInfo) {
    super('copyExpDrugItem.ExportJson')
    const { buffInfo, eventTypes } = gameData
    const [buff = 0] = potion.template?.effectParams ?? []
    this.getChildByName('cell').addChild(app.uiFactory.newItemGrid()).setInfo(potion)
    this.getChildByName('txtPerc').setString(`${gainOf(potion) / 100}%`)
    this.getChildByName('txt1').setVisible(buffInfo.hasBuffByID(buff))
    onPress(this.getChildByName('btnUse'), () => {
      app.itemUseTester.tryUseItem(potion)
      app.eventBus.announce(eventTypes.common_copy_exp_drug_hide)
    })
  }
}
