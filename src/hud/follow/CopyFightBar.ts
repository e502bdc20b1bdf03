import { app } from '../../core/app'
import { NxNode } from '../../ui/display/NxNode'

const MIDDLE = 293
/** Points that the icon moves for one of the hundred to each side. */
const STEP = 2.54
const Y = 18

/** Two sides pull at an icon: to the left as far as −100, to the right as far as 100. */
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
    part.setPosition(x, Y)
    return part
  }
  private newArrow(frame: string, x: number) {
    const arrow = this.icon.addChild(app.uiFactory.newNxSprite())
    arrow.setFrame(frame)
    arrow.setPosition(x, Y)
    arrow.setVisible(false)
    return arrow
  }

  /** With an arrow where it goes, until it has arrived at an end. 0 is no news. */
  setPercent(value: number) {
    if (!value) return
    const isMoving = Math.abs(value) < 100
    this.toLeft.setVisible(isMoving && value < this.oldValue)
    this.toRight.setVisible(isMoving && value > this.oldValue)
    this.icon.setPositionX(MIDDLE + STEP * value)
    this.oldValue = value
  }
  /** From where the next one is counted. */
  setDefualtValue(value = 0) {
    this.oldValue = value
  }
  clearData() {
    this.oldValue = 0
  }
}
