import { int, short, text, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { AdvanceStarInfo } from './AdvanceStarInfo'
import { numbered } from './numbered'

/** A stage of an upgrade system, with ten stars. */
export class AdvanceStageInfo extends record({
  figureId: int,
  name: text,
  quality: ubyte,
  icon: text,
  stars: numbered(short, AdvanceStarInfo, 'star'),
}) {
  /** The lowest star that the file contains. It shows which stage this is. */
  get firstStar() {
    return Number(Object.keys(this.stars)[0] ?? 0)
  }

  // Part of the agreed interface, not called yet

  getStarInfo(star: number) {
    return this.stars[star]
  }
}
