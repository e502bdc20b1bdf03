import { app, gameData } from '../../core/app'
import { NAMETYPE } from '../../data/types/NameType'
import { TOP_LAYER } from '../../data/war/warRules'
import { onPress } from '../../ui/display/onPress'
import { FigureEffectView } from '../../ui/effects/FigureEffectView'
import { FigureIconView } from '../../ui/effects/FigureIconView'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { warJianGePanel } from './WaJianGePanel.layout'
import { WarJianGeBasePanelInfoView } from './WarJianGeBasePanelInfoView'
import type { WarModule } from './WarModule'

/** The title of the overlord on the highest layer. */
const TOP_TITLE = 51

/** The sword pavilion, with the overlord of each layer and the entrance. */
export class WaJianGePanel extends NxBaseTabPanel<WarModule, typeof warJianGePanel> {
  private readonly infoView = this.addChild(new WarJianGeBasePanelInfoView())
  private readonly title = this.getChildByName('titlePos').addChild(new FigureIconView())
  private figure: FigureEffectView | undefined
  private curIndex = TOP_LAYER

  constructor(place: TabPlace<WarModule>) {
    super(place, 'warJianGePanel.ExportJson')
    onPress(this.getChildByName('btnLeft'), () =>
      this.updateViewByIndex(this.curIndex > 1 ? this.curIndex - 1 : TOP_LAYER),
    )
    onPress(this.getChildByName('btnRight'), () => this.updateViewByIndex((this.curIndex % TOP_LAYER) + 1))
    this.setDefaultSelect()
    this.listen(gameData.warInfo.warJianGeInfo, gameData.eventTypes.war_jiange_bazhu_update, this.setDefaultSelect)
    app.warMessageSender.sendJianGeBaZhuInfo()
  }

  /** Selects the highest layer that has an overlord. */
  private setDefaultSelect() {
    const ruled = [...gameData.warInfo.warJianGeInfo.baZhuByLayer.keys()]
    this.updateViewByIndex(ruled.length ? Math.max(...ruled) : TOP_LAYER)
  }

  private updateViewByIndex(layer: number) {
    const { warJianGeInfo } = gameData.warInfo
    const overlord = warJianGeInfo.baZhuByLayer.get(layer)
    this.curIndex = layer
    this.infoView.setCurIndex(layer)
    this.infoView.initCell(warJianGeInfo.getCopyTemplateInfo()?.missions[layer]?.rewardItems ?? [])
    this.getChildByName('txtContent').setString(`第${NAMETYPE.toChineseNumber(layer)}层霸主`)
    this.getChildByName('txtName').setString(overlord?.baZhuRoleName ?? '')
    this.getChildByName('nameBand').setVisible(overlord !== undefined)
    this.getChildByName('noOne').setVisible(!overlord)
    this.figure?.dispose()
    this.figure =
      overlord && this.getChildByName('figurePos').addChild(new FigureEffectView(overlord.roleInfo.figureStyle))
    this.title.setFigureIcon(layer === TOP_LAYER ? TOP_TITLE : 0)
  }
}
