import { app, gameData } from '../../../core/app'
import type { ItemInfo } from '../../../data/items/ItemInfo'
import { NxNode } from '../../../ui/display/NxNode'
import { onPress } from '../../../ui/display/onPress'
import type { copyExpDrugItem } from './CopyExpDrugPanel.layout'

/** By how much a potion raises experience, in hundredths of a percent. */
export const gainOf = (potion: ItemInfo) => potion.template?.effectParams[1] ?? 0

/** A potion for more experience. */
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
