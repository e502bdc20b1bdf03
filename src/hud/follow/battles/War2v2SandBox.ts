import { app } from '../../../core/app'
import { SecondCounter } from '../../../core/SecondCounter'
import { COLORTYPE } from '../../../data/types/ColorType'
import { WINNING_SCORE } from '../../../data/war/warRules'
import { NxNode } from '../../../ui/display/NxNode'
import { SandGlass } from './SandGlass'

/** The score of a camp. It grows by a point each second while the camp holds the place. */
export class War2v2SandBox extends NxNode {
  private readonly glass
  private readonly scoreLabel = this.addChild(app.uiFactory.newNxLabel(18, true))
  private readonly counter = this.keep(new SecondCounter((left) => this.showScore(WINNING_SCORE - left)))

  constructor(private readonly camp: number) {
    super()
    this.glass = this.addChild(new SandGlass(camp))
    this.scoreLabel.setPosition(0, -40)
    this.scoreLabel.setColor(COLORTYPE.white)
    this.showScore(0)
  }

  setData(holder: number, score = 0) {
    this.counter.dispose()
    if (holder === this.camp && score < WINNING_SCORE) this.counter.start(WINNING_SCORE - score)
    else this.showScore(score)
  }
  private showScore(score: number) {
    this.scoreLabel.setString(score)
    this.glass.setScore(score)
  }
}
