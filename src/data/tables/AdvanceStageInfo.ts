import { int, short, text, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { AdvanceStarInfo } from './AdvanceStarInfo'
import { numbered } from './numbered'

/** Ten stars of an upgrade system. */
export class AdvanceStageInfo extends record({
  figureId: int,
  name: text,
  quality: ubyte,
  icon: text,
  stars: numbered(short, AdvanceStarInfo, 'star'),
}) {
  /** What lies in the file decides which stage it is. */
  get firstStar() {
    return Number(Object.keys(this.stars)[0] ?? 0)
  }

  // Agreed on, not used yet

  getStarInfo(star: number) {
    return this.stars[star]
  }
}
