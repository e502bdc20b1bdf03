import { app, gameData } from '../../core/app'
import { MODEVALUETYPE } from '../../data/types/ModeValueType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { onPress } from '../../ui/display/onPress'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { flyShoesTipsPanel } from './FlyShoesTipsPanel.layout'

/** Explains where to get flying shoes. Shown to players who want to fly without them. */
export class FlyShoesTipsPanel extends BasePanel<typeof flyShoesTipsPanel> {
  override maskOpacity = MODEVALUETYPE.none

  constructor() {
    super('flyShoesTipsPanel.ExportJson')
    const cell = this.getChildByName('cellBg').addChild(app.uiFactory.newItemGrid({ iconX: 0, iconY: 0 }))
    cell.setTempInfoId(gameData.templates.itemTemplateList.flyShose)
    const leadTo = (module: number, tabs?: number[]) => () => {
      app.moduleManager.openModule(module, tabs)
      this.dispose()
    }
    onPress(this.getChildByName('shopBtn'), leadTo(MODULETYPE.shop, [PANELTABTYPE.shopTab4]))
    onPress(this.getChildByName('vipBtn'), leadTo(MODULETYPE.vip))
  }
}
