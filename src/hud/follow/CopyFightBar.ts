import { app } from '../../core/app'
import { NxNode } from '../../ui/display/NxNode'

const MIDDLE = 293
/** Points that the icon moves per unit of the value. */
const POINTS_PER_VALUE = 2.54
const MIDDLE_Y = 18

/** An icon that two sides pull at: −100 = far left, 100 = far right. */
export class CopyFightBar extends NxNode {
  private readonly ground = this.addChild(app.uiFactory.newNxSprite())
  private readonly icon = this.newPart('iconNew/ui_moveIcon0.png', MIDDLE, 2)
  private readonly toLeft = this.newArrow('iconNew/ui_moveIcon1.png', -17)
  private readonly toRight = this.newArrow('iconNew/ui_moveIcon2.png', 43)
  private oldValue = 0

  constructor() {
    super()
    const { ground } = this
    ground.loadOutPic('ui_fightBarBg1.png', () => ground.setPosition(ground.width / 2, ground.height / 2 + 5))
    this.newPart('barNew/ui_fightBar1.png', 91, 1).setScaleY(0.91)
    this.newPart('barNew/ui_fightBar2.png', 496, 1).setScaleY(0.816)
  }
  private newPart(frame: string, x: number, depth: number) {
    const part = this.addChild(app.uiFactory.newNxSprite(), depth)
    part.setFrame(frame)
    part.setPosition(x, MIDDLE_Y)
    return part
  }
  private newArrow(frame: string, x: number) {
    const arrow = this.icon.addChild(app.uiFactory.newNxSprite())
    arrow.setFrame(frame)
    arrow.setPosition(x, MIDDLE_Y)
    arrow.setVisible(false)
    return arrow
  }

  /** Shows an arrow in the direction of the movement until the icon has arrived at an end. */
  setPercent(value: number) {
    const isMoving = Math.abs(value) < 100
    this.toLeft.setVisible(isMoving && value < this.oldValue)
    this.toRight.setVisible(isMoving && value > this.oldValue)
    this.icon.setPositionX(MIDDLE + POINTS_PER_VALUE * value)
    this.oldValue = value
  }
  /** Sets the value to which the next one is compared. */
  setDefualtValue(value = 0) {
    this.oldValue = value
  }
  clearData() {
    this.oldValue = 0
  }
}
