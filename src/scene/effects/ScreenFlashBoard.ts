import { app } from '../../core/app'
import { Ties } from '../../core/Ties'
import { COLORTYPE } from '../../data/types/ColorType'
import type { NxImageView } from '../../ui/display/NxImageView'
import { newScreenBoard } from '../../ui/panels/LayerManager'

/** Dark, then one flash that flickers; or dark, then three flashes. */
export const FLASH = { flicker: 1, storm: 2 } as const

const DEPTH = 99
// Steps
const DARKEST = 30
const LIGHT_AGAIN = 60
/** By which the dark comes and goes. */
const FADE = 5

/** When the board is white, gone, white again …, and with the last when it is over. */
const turnsOf: Record<number, readonly number[]> = {
  [FLASH.flicker]: [LIGHT_AGAIN, 65, 67, 72],
  [FLASH.storm]: [35, 40, 90, 95, 100, 105],
}

/** Darkens the whole screen and lets it flash, once at a time. */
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
    this.ties.everyFrame(this.step)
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
