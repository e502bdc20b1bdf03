import { reportOnce } from '../../core/log'
import { AdvanceTypeInfo } from './AdvanceTypeInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

const STARS_PER_STAGE = 10

/** The upgrade systems. Stars are counted through all stages, which have ten stars each. */
export class AdvanceTemplateList extends KeyedTemplateList<typeof AdvanceTypeInfo> {
  constructor() {
    super(AdvanceTypeInfo, ({ type }) => type)
  }

  getStageByStar(star: number) {
    return Math.ceil(star / STARS_PER_STAGE)
  }
  /** Returns 1 to 10, or 0 for star 0. */
  getStarInStage(star: number) {
    return ((star - 1) % STARS_PER_STAGE) + 1
  }

  getMaxStar(type: number) {
    return this.records.get(type)?.maxStar ?? 0
  }

  // Part of the agreed interface, not called yet

  getLastStarOfStage(stage: number) {
    return stage * STARS_PER_STAGE
  }
  getStarsPerStage(_stage: number) {
    return STARS_PER_STAGE
  }
  getTypeInfo(type: number) {
    return this.records.get(type)
  }
  getMaxStage(type: number) {
    return this.getStageByStar(this.getMaxStar(type))
  }

  getStageInfo(type: number, star: number) {
    const info = this.records.get(type)
    const wanted = this.getStageByStar(star)
    const stage = info?.stages.find(({ firstStar }) => this.getStageByStar(firstStar) === wanted)
    if (!stage) reportOnce('#进阶数据不存在', `type:${type}, star:${star}`)
    return stage
  }

  getStarInfo(type: number, star: number) {
    return this.records.get(type)?.stages.find(({ stars }) => star in stars)?.stars[star]
  }
}
