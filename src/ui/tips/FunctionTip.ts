import { gameData } from '../../core/app'
import { COLORTYPE } from '../../data/types/ColorType'
import { FUNCTIONLABELTYPE } from '../../data/types/FunctionLabelType'
import { ActionColumn, COLUMN_WIDTH } from './ActionColumn'
import { BaseTip } from './BaseTip'
import { type FunctionInfo, getLabelsByType, runAction } from './playerActions'

const HEAD_HEIGHT = 55

/** A menu of actions for a player who was tapped. It opens below the finger. */
export class FunctionTip extends BaseTip {
  private readonly column: ActionColumn

  constructor(kind: number, target: FunctionInfo) {
    super()
    const rows = getLabelsByType(kind, target).map((action) => ({
      text: FUNCTIONLABELTYPE.nameLst[action] ?? '',
      run: () => runAction(action, target),
    }))
    this.column = this.addChild(new ActionColumn(rows, target.isShowHead ? HEAD_HEIGHT : 0))
    if (target.isShowHead) this.showHead(target)
    this.placeAt(Math.trunc(target.pos.x), Math.trunc(target.pos.y - this.column.totalHeight / 2 - 10))
  }

  private showHead({ name = '', level = 0 }: FunctionInfo) {
    const top = this.column.totalHeight / 2 - 25
    const lines = [
      [name, COLORTYPE.green2],
      [`等级 ${level}`, COLORTYPE.grayBrown],
    ] as const
    lines.forEach(([text, color], i) => {
      const label = this.newColorLabel(text, color)
      label.setAnchorPoint(0.5, 0.5)
      label.setPosition(0, top - i * 25)
      label.fitWidth(COLUMN_WIDTH - 20)
    })
  }

  /** Centres the menu on a point, but always keeps it on the screen. */
  private placeAt(x: number, y: number) {
    const isTooLow = y - this.column.totalHeight / 2 < 0
    const right = gameData.screenWidth - COLUMN_WIDTH
    this.setPosition(Math.min(Math.max(x, COLUMN_WIDTH / 2), right), isTooLow ? gameData.screenHeight / 2 : y)
  }
}
