import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { onPress } from '../../ui/display/onPress'
import { FigureEffectView } from '../../ui/effects/FigureEffectView'
import { BagItemLstView, BagMode } from '../../ui/grids/BagItemLstView'
import { EquipDoll } from '../../ui/grids/EquipDoll'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { showRankedName } from '../../ui/text/showRankedName'
import type { BagModule } from './BagModule'
import type { bagView } from './BagTabPanel.layout'

/** The worn equipment next to the bag. */
export class BagTabPanel extends NxBaseTabPanel<BagModule, typeof bagView> {
  private readonly doll = this.getChildByName('dollPos').addChild(new EquipDoll(gameData.selfPlayerInfo.career))
  private readonly bag = this.getChildByName('bagPos').addChild(new BagItemLstView(BagMode.bag, this.module))

  constructor(place: TabPlace<BagModule>) {
    super(place, 'bagView.ExportJson')
    onPress(this.getChildByName('btnStar'), () => app.tipManager.showStarAddTip())
    onPress(this.getChildByName('btnQiang'), () => app.tipManager.showStrengthLvAddTip())
    const { x: middle } = this.getChildByName('nameBand')
    showRankedName(gameData.selfPlayerInfo, this.getChildByName('touxianImg'), this.getChildByName('nameLabel'), middle)
    this.getChildByName('figurePos').addChild(new FigureEffectView(gameData.selfPlayerInfo.figureStyle))
    this.refreshEquip()
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagUpdate, this.refreshEquip)
  }

  private refreshEquip() {
    this.doll.show(gameData.bagInfo.bagLists[BAGTYPE.worn])
  }

  override show() {
    super.show()
    this.bag.checkZhengBtn()
  }
}
