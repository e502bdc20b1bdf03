import { app } from '../../core/app'
import { Ties } from '../../core/Ties'
import { COLORTYPE } from '../../data/types/ColorType'
import type { NxImageView } from '../../ui/display/NxImageView'
import { newScreenBoard } from '../../ui/panels/LayerManager'

/** `flicker` = dark, then one flickering flash. `storm` = dark, then three flashes. */
export const FLASH = { flicker: 1, storm: 2 } as const

const DEPTH = 99
// In steps
const DARKEST = 30
const LIGHT_AGAIN = 60
/** Opacity per step. */
const FADE = 5

/** The steps at which the board turns white and transparent by turns. The last one ends the flash. */
const turnsOf: Record<number, readonly number[]> = {
  [FLASH.flicker]: [LIGHT_AGAIN, 65, 67, 72],
  [FLASH.storm]: [35, 40, 90, 95, 100, 105],
}

/** Darkens the whole screen and lets it flash. Only one flash runs at a time. */
export class ScreenFlashBoard {
  private readonly ties = new Ties(this)
  private board: NxImageView | undefined
  private type = 0
  private steps = 0

  play(type: number) {
    this.type = type
    this.steps = 0
    this.board ??= app.layerManager.screenEffectLayer.addChild(newScreenBoard('boardNew/ui_whiteBoard.png'), DEPTH)
    this.board.setColor(COLORTYPE.black)
    this.board.setOpacity(0)
    this.ties.everyFrame(this.tick)
  }

  private tick(_seconds: number, frames: number) {
    for (let i = 0; i < frames && this.board; i++) this.step()
  }
  private step() {
    this.steps++
    const { steps, type, board } = this
    if (steps < DARKEST) board?.setOpacity(steps * FADE)
    else if (type === FLASH.flicker && steps < LIGHT_AGAIN) board?.setOpacity((LIGHT_AGAIN - steps) * FADE)
    const turns = turnsOf[type] ?? []
    const turn = turns.indexOf(steps)
    if (turn === turns.length - 1) return this.hide()
    if (turn < 0) return
    board?.setColor(COLORTYPE.white)
    board?.setOpacity(turn % 2 ? 0 : 255)
  }

  hide() {
    this.ties.cut()
    this.board?.dispose()
    this.board = undefined
  }
}
