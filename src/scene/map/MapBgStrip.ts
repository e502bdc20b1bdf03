import { NxNode } from '../../ui/display/NxNode'

/** Pixels a frame. */
const SPEED = 1.5

/** Wanders to the left for ever. All in it comes twice, a length apart, so that nobody sees where it begins anew. */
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
