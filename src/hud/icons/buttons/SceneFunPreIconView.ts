import { app, gameData } from '../../../core/app'
import { COLORTYPE } from '../../../data/types/ColorType'
import type { NxNode } from '../../../ui/display/NxNode'
import { legibleColor } from '../../../ui/text/legibleColor'
import { BaseMoveEffecIconView } from '../BaseMoveEffecIconView'
import type { LocalIconController } from '../LocalIconController'

/** A preview of the next function and the level that unlocks it. A tap does nothing. */
export class SceneFunPreIconView extends BaseMoveEffecIconView {
  private readonly despLabel = app.uiFactory.newNxLabel(18, true)
  private readonly levelLabel = app.uiFactory.newNxLabel(18, true)

  constructor(owner: LocalIconController) {
    super(owner)
    this.despLabel.setColor(COLORTYPE.grayBrown)
    this.levelLabel.setColor(legibleColor(COLORTYPE.red, COLORTYPE.white))
    this.addBehind(app.uiFactory.newBoard('boardNew/ui_board212.png', 209, 68), -70, 3)
    this.addBehind(this.despLabel, -100, 15)
    this.addBehind(this.levelLabel, -100, -15)
    this.setPosition(gameData.screenWidth - 180, gameData.screenHeight - 245)
  }
  private addBehind(node: NxNode, x: number, y: number) {
    this.addPart(node, { x, y, container: app.layerManager.hudBottomContainer })
  }

  override start() {
    const { eventTypes, selfPlayerInfo } = gameData
    this.ties.listen(selfPlayerInfo, eventTypes.playerInfo_levelUpdate, this.selfLevelUpdate)
    this.ties.listen(app.eventBus, eventTypes.playerInfo_selfInfoUpdate, this.selfLevelUpdate)
    this.selfLevelUpdate()
  }

  private selfLevelUpdate() {
    const next = gameData.templates.funPreOpenTemplateList.getPreTemplate(gameData.selfPlayerInfo.level)
    this.setVisible(next !== undefined)
    if (!next) return
    this.despLabel.setString(next.iconDesp)
    this.levelLabel.setString(`${next.endLevel}级可开启`)
    this.loadImage(next.getIconPath())
  }
}
