import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { say } from '../../core/say'
import { waitingCount } from '../../data/checks/waitingCount'
import { LEVELTYPE } from '../../data/types/LevelType'
import { MODULETYPE } from '../../data/types/ModuleType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import { ColorMode } from '../../platform/engine/colorModes'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import { ExpShowView } from '../../ui/bars/ExpShowView'
import { onPress } from '../../ui/display/onPress'
import { FigureEffectView } from '../../ui/effects/FigureEffectView'
import { PropertyItem } from '../../ui/lists/PropertyItem'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { showRankedName } from '../../ui/text/showRankedName'
import type { RoleModule } from './RoleModule'
import type { rolePanelView } from './RoleViewTabPanel.layout'

/** The red dots of the fashion window. */
export const fashionDots: readonly number[] = [
  POPUPTYPE.FASHION_CLOTH,
  POPUPTYPE.FASHION_CLOTH_CLOSET,
  POPUPTYPE.FASHION_GARNITURE,
  POPUPTYPE.FASHION_GARNITURE_CLOSET,
]

/** Attribute ids in the order of the player's data, two per row. Common ones first, then rare ones. */
const blocks = [
  { top: 461, ids: [3, 1, 4, 2, 5, 6, 7, 8] },
  { top: 261, ids: [9, 10, 13, 14, 15, 16, 11, 12, 17, 18, 19, 20] },
]
const columns = [626, 856] as const
const ROW_HEIGHT = 38
const NAME_WIDTH = 114
const VALUE_WIDTH = 84

/** The player with all attributes. */
export class RoleViewTabPanel extends NxBaseTabPanel<RoleModule, typeof rolePanelView> {
  private readonly battlePower = this.getChildByName('powerPos').addChild(new BattlePowerView())
  private readonly expBar = this.getChildByName('expPos').addChild(new ExpShowView(303, 23))
  private readonly properties = this.newProperties()

  constructor(place: TabPlace<RoleModule>) {
    super(place, 'rolePanelView.ExportJson')
    const { eventTypes, selfPlayerInfo } = gameData
    this.getChildByName('figurePos').addChild(new FigureEffectView(selfPlayerInfo.figureStyle))
    this.addButtons()
    this.showName()
    this.showLevel()
    this.updateBattlePower()
    this.checkTouxianIsUp()
    this.checkHuanHua()
    this.listen(selfPlayerInfo, eventTypes.playerInfo_fightValueUpdate, this.updateBattlePower)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_nameUpdate, this.showName)
    this.listen(selfPlayerInfo, eventTypes.touxian_levelUpdate, this.showName)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_levelUpdate, this.showLevel)
    this.listen(selfPlayerInfo, eventTypes.playerInfo_expUpdate, this.refreshExpBar)
    this.listen(app.eventBus, eventTypes.checkTouxianIsUp, this.checkTouxianIsUp)
    this.listen(app.eventBus, eventTypes.pop_update, this.onPopCountChanged)
  }

  private addButtons() {
    const { panelManager } = app
    onPress(this.getChildByName('layerMing'), () => panelManager.showPanel('TouXianPanel'))
    onPress(this.getChildByName('renameBtn'), () => panelManager.showPanel('RenameView'))
    onPress(this.getChildByName('btnWorldLv'), () => panelManager.showPanel('WorldLevelPanel'))
    const marriage = this.getChildByName('layerMarry')
    marriage.setColorMode(ColorMode.gray)
    onPress(marriage, () => say('敬请期待'))
    onPress(this.getChildByName('layerHuan'), () => {
      app.moduleManager.openModule(MODULETYPE.fashion, [PANELTABTYPE.fashion])
      this.module.controller.dispose()
    })
  }

  private newProperties() {
    const rows = this.getChildByName('propertyPos')
    return blocks.flatMap(({ top, ids }) =>
      ids.map((id, i) => {
        const row = rows.addChild(new PropertyItem(NAME_WIDTH, VALUE_WIDTH))
        row.setPosition(columns[i % 2] ?? 0, top - Math.floor(i / 2) * ROW_HEIGHT)
        return { id, row }
      }),
    )
  }

  // Updates

  private showName() {
    const { x: middle } = this.getChildByName('nameBand')
    const [rank, name] = [this.getChildByName('touxianImg'), this.getChildByName('nameLabel')]
    showRankedName(gameData.selfPlayerInfo, rank, name, middle)
  }
  private showLevel() {
    const { level } = gameData.selfPlayerInfo
    // Here, level 370 itself already counts as peak level 0.
    const isPeak = level >= LEVELTYPE.equipOnLevel
    this.getChildByName('lvBcak').setFrame(isPeak ? 'boardNew/ui_board51.png' : 'boardNew/ui_board50.png')
    this.getChildByName('levelLabel').setString(isPeak ? level - LEVELTYPE.equipOnLevel : level)
    this.refreshExpBar()
  }

  /** Updates the attributes, too, because they arrive together. */
  private updateBattlePower() {
    const { attributes, fightValue } = gameData.selfPlayerInfo
    this.battlePower.setNum(fightValue)
    for (const [i, { id, row }] of this.properties.entries()) row.setValue(id, attributes[i] ?? 0)
  }

  /** Shows the experience since the start of the level, or all of it at the highest level. */
  private refreshExpBar() {
    const { exp, level } = gameData.selfPlayerInfo
    const levels = gameData.templates.playerLevelTemplateList
    const start = levels.getInfo(level)?.totalExp ?? 0
    const end = levels.getInfo(level + 1)?.totalExp
    if (level >= levels.maxLevel || end === undefined) this.expBar.setNum(exp, exp)
    else this.expBar.setNum(exp - start, end - start)
  }

  private checkTouxianIsUp() {
    this.getChildByName('layerMing').setRedDot(waitingCount(POPUPTYPE.ROLE_TOUXIAN))
  }
  private onPopCountChanged({ data }: EventOf<'pop_update'>) {
    if (!data || fashionDots.includes(data)) this.checkHuanHua()
  }
  private checkHuanHua() {
    this.getChildByName('layerHuan').setRedDot(waitingCount(...fashionDots))
  }
}
