import { app, gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { ColorMode } from '../../platform/engine/colorModes'
import type { Point } from '../../platform/engine/EngineNode'
import { onPress } from '../display/onPress'
import { legibleColor } from '../text/legibleColor'
import { BaseTip } from './BaseTip'
import { MENUTYPE, type MenuRow, type MenuTarget, menuRows } from './playerMenu'

const STEP = 90
const MARGIN = 40
const EMPTY_SIZE = 200

/** A menu of icons with actions for a player. Nothing opens it yet: taps on players open a `FunctionTip`. */
export class PlayerMenuTip extends BaseTip {
  constructor(
    type: number,
    private readonly target: MenuTarget,
  ) {
    super()
    const rows = menuRows(type, target)
    const columns = type === MENUTYPE.clubMember ? 3 : 2
    const lines = Math.ceil(rows.length / columns)
    const width = rows.length ? Math.min(columns, rows.length) * STEP + MARGIN : EMPTY_SIZE
    const height = rows.length ? lines * STEP + MARGIN : EMPTY_SIZE
    this.setContentSize(width, height)
    const background = this.addChild(app.uiFactory.newBoard('boardNew/ui_board58.png', width, height))
    background.setAnchorPoint(0, 0)
    this.removeBgClick(background)
    rows.forEach((row, i) => {
      this.addItem(row, (i % columns) * STEP + 67, (lines - Math.floor(i / columns)) * STEP - 20)
    })
  }

  private addItem({ icon, needLevel = 0, run }: MenuRow, x: number, y: number) {
    const picture = this.addChild(app.uiFactory.newNxSprite())
    picture.setFrame(icon)
    picture.setPosition(x, y)
    if (gameData.selfPlayerInfo.level >= needLevel) {
      onPress(picture, () => run(this.target) || app.tipManager.hide())
      return
    }
    picture.setColorMode(ColorMode.gray)
    const label = this.addChild(app.uiFactory.newNxLabel(18))
    label.setColor(legibleColor(COLORTYPE.red, COLORTYPE.white))
    label.setString(app.languagePack.getText('common.tabGroupTips1', needLevel))
    label.setPosition(x, y - 42)
  }

  /** Places the lower left corner at a point, but keeps the menu on the screen. */
  placeAt({ x, y }: Point) {
    const right = gameData.screenWidth - this.width
    this.setPosition(Math.min(Math.max(x, 0), right), Math.min(y, gameData.screenHeight - this.height))
  }
}
