import { app } from '../../../core/app'
import { SecondCounter } from '../../../data/labels/SecondCounter'
import { COLORTYPE } from '../../../data/types/ColorType'
import { NxNode } from '../../../ui/display/NxNode'

const FULL = 100
const HALF = 50

/** The glass of a camp, which fills in three steps. */
export function sandPicture(camp: number, score: number) {
  const level = score >= FULL ? 3 : score > HALF ? 2 : score > 0 ? 1 : 0
  return `sand${camp}${level}.png`
}

/** The score of a camp. While it holds the place, it gains a point each second. */
export class War2v2SandBox extends NxNode {
  private readonly icon = this.addChild(app.uiFactory.newNxSprite())
  private readonly scoreLabel = this.addChild(app.uiFactory.newNxLabel(18, true))
  private readonly counter = this.keep(new SecondCounter((left) => this.showScore(FULL - left)))
  private picture = ''

  constructor(private readonly camp: number) {
    super()
    this.scoreLabel.setPosition(0, -40)
    this.scoreLabel.setColor(COLORTYPE.white)
    this.showScore(0)
  }

  setData(holder: number, score = 0) {
    this.counter.dispose()
    if (holder === this.camp && score < FULL) this.counter.start(FULL - score)
    else this.showScore(score)
  }
  private showScore(score: number) {
    this.scoreLabel.setString(score)
    const picture = sandPicture(this.camp, score)
    if (picture !== this.picture) this.icon.loadOutPic(picture)
    this.picture = picture
  }
}
