import { app } from '../../core/app'
import { FIGURETYPE } from '../../data/types/FigureType'
import { NxNode } from '../../ui/display/NxNode'

const LEFT = -95
const WIDTH = 285
const HEIGHT = 330
/** Points per frame. */
const SPEED = 7

/** Light that rises in a column. */
export class WeaponSuitUpEffect extends NxNode {
  private risen = 0

  constructor(private readonly onTop: () => void) {
    super()
    this.reveal()
    app.effectFactory.attachEffect(FIGURETYPE.SUIT_ACTIVE, { container: this, disposeOnEnd: false })
    this.everyFrame(this.rise)
  }
  private rise(_seconds: number, frames: number) {
    this.risen += SPEED * frames
    if (this.risen >= HEIGHT) this.onTop()
    else this.reveal()
  }
  private reveal() {
    this.setClip({ x: LEFT, y: 0, width: WIDTH, height: this.risen })
  }
}
