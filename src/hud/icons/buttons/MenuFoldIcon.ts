import { app } from '../../../core/app'
import { waitingCount } from '../../../data/checks/waitingCount'
import type { LocalIconController } from '../LocalIconController'
import { type MenuButton, MenuIcon } from './MenuIcon'

/** Degrees per frame. */
const TURN_SPEED = 4

interface FoldButton extends MenuButton {
  /** Degrees, clockwise. */
  foldedAngle: number
  unfoldedAngle: number
  /** Whether the button turns visibly when it unfolds. */
  turns?: boolean
}

/** Folds and unfolds rows of icons. While they are folded, its red dot stands for all of them. */
export class MenuFoldIcon extends MenuIcon {
  override readonly ignoresSecondTap = true
  private isFolded = true
  private readonly icons

  constructor(
    owner: LocalIconController,
    private readonly button: FoldButton,
  ) {
    super(owner, button)
    this.icons = owner.iconController
    this.icon.setRotation(button.foldedAngle)
  }

  /** Shows the state of the rows. With `force` it does not turn visibly. */
  setScale(isFolded: boolean, force = false) {
    const { foldedAngle, unfoldedAngle, turns = false } = this.button
    this.isFolded = isFolded
    this.updatePaoPaoNum()
    app.ticker.removeFrameCallback(this.turn, this)
    this.icon.setRotation(isFolded || (turns && !force) ? foldedAngle : unfoldedAngle)
    if (turns && !isFolded && !force) this.ties.everyFrame(this.turn)
  }
  private turn(_seconds: number, frames: number) {
    const { unfoldedAngle } = this.button
    this.icon.setRotation(Math.min(this.icon.rotation + TURN_SPEED * frames, unfoldedAngle))
    if (this.icon.rotation === unfoldedAngle) app.ticker.removeFrameCallback(this.turn, this)
  }

  /** Counts only icons that exist: some notices are ready before their icon is unlocked. */
  protected override get dotCount() {
    const shown = new Set(this.icons.getShownPopTypes())
    return waitingCount(...this.getPopTypeLst().filter((kind) => shown.has(kind)))
  }
  override setRedDot(isOn: boolean) {
    super.setRedDot(isOn && this.isFolded)
  }
}
