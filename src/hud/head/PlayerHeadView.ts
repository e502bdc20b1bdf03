import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { FUNCTIONTIPTYPE } from '../../data/types/FunctionTipType'
import { RoleHeadView } from './RoleHeadView'

/** Beside the portrait. The name is centred there, unless it is too long. */
const NAME = { left: 80, middle: 120, y: 50, width: 160 }

/** The bar of the selected player. */
export class PlayerHeadView extends RoleHeadView {
  private readonly nameLabel = this.addChild(app.uiFactory.newNxLabel(18, true), 5)

  constructor() {
    super({
      plate: 'sceneIconNew/ui_playerHeadBg.png',
      scale: 0.8,
      portrait: { x: 37, y: 42 },
      hp: { x: 73, y: 29 },
      hpLength: 167,
      level: { x: 74, y: 13 },
      // Beside the icons at the left of the bar
      touchZone: { id: 2, x: 570, y: gameData.screenHeight - 10, width: 200, height: 100 },
    })
    this.nameLabel.setColor(COLORTYPE.white)
    this.nameLabel.setAnchorPoint(0, 0.5)
  }

  override updateView() {
    super.updateView()
    const { nameLabel } = this
    nameLabel.setString(this.getViewData()?.getName() ?? '')
    nameLabel.fitWidth(NAME.width)
    nameLabel.setPosition(Math.max(NAME.left, NAME.middle - nameLabel.width / 2), NAME.y)
  }

  /** Opens the menu of things to do with the player, but not in dungeons. */
  protected onTap() {
    const target = this.getViewData()
    if (!target || gameData.copyInfo.copyId > 0) return
    app.tipManager.showFunctionTip(FUNCTIONTIPTYPE.playerHead, {
      id: target.getObjId(),
      serverId: target.getServerId(),
      name: target.getName(),
      level: target.getLevel(),
      pos: { x: 480, y: gameData.screenHeight - 50 },
    })
  }
}
