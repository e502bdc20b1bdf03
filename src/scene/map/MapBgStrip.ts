import { NxNode } from '../../ui/display/NxNode'

/** Pixels per frame. */
const SPEED = 1.5

/**
 * Moves to the left endlessly. Everything in it has to be added twice, one `length` apart, so that the restart is
 * invisible.
 */
export class MapBgStrip extends NxNode {
  constructor(private readonly length: number) {
    super()
    this.everyFrame(this.moveBgMap)
  }
  private moveBgMap(_seconds: number, frames: number) {
    const x = this.x - SPEED * frames
    this.setPositionX(x > -this.length ? x : x + this.length)
  }
}
