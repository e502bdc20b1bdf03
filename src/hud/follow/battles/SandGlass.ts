import { app } from '../../../core/app'
import { WINNING_SCORE } from '../../../data/war/warRules'
import { NxNode } from '../../../ui/display/NxNode'

const HALF = 50

/** The hourglass of a camp, which fills in three steps. All pictures are loaded before their turn. */
export class SandGlass extends NxNode {
  private readonly steps

  constructor(camp: number) {
    super()
    this.steps = [0, 1, 2, 3].map((step) => {
      const picture = this.addChild(app.uiFactory.newNxSprite())
      picture.loadOutPic(`sand${camp}${step}.png`)
      return picture
    })
    this.setScore(0)
  }

  setScore(score: number) {
    const reached = score >= WINNING_SCORE ? 3 : score > HALF ? 2 : score > 0 ? 1 : 0
    for (const [step, picture] of this.steps.entries()) picture.setVisible(step === reached)
  }
}
