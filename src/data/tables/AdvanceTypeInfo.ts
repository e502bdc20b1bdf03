import { list, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { keepValue } from '../../core/utils/keepValue'
import { AdvanceStageInfo } from './AdvanceStageInfo'
import { intHundredths } from './fractionKinds'

/** An upgrade system with its stages and stars. */
export class AdvanceTypeInfo extends record({
  type: ubyte,
  rate: intHundredths,
  stages: list(short, AdvanceStageInfo),
}) {
  /** The highest star, counted through all stages. */
  get maxStar() {
    const stars = this.stages.flatMap((stage) => Object.keys(stage.stars).map(Number))
    return keepValue(this, 'maxStar', Math.max(0, ...stars))
  }
}
