import { app } from '../../core/app'
import { NxNode } from '../../ui/display/NxNode'

const MIDDLE = { x: 11.5, y: 11 }
/** The frame number of the first quality. The others follow. */
const FIRST_FRAME = 49

/** A row of balls in the colors of qualities. */
export class WeaponXiLianBall extends NxNode {
  constructor(private readonly spacing = 30) {
    super()
  }

  show(qualities: readonly number[]) {
    for (const child of [...this.children]) child.dispose()
    for (const [i, quality] of qualities.entries()) {
      const ground = this.addChild(app.uiFactory.newNxSprite())
      ground.setFrame('flagNew/ui_flag50.png')
      ground.setAnchorPoint(0, 0.5)
      ground.setPosition(i * this.spacing, 0)
      const ball = ground.addChild(app.uiFactory.newNxSprite())
      ball.setFrame(`flagNew/ui_flag${quality + FIRST_FRAME}.png`)
      ball.setPosition(MIDDLE.x, MIDDLE.y)
    }
  }
}
