import { list, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { AdvanceStageInfo } from './AdvanceStageInfo'
import { intHundredths } from './fractionKinds'

/** An upgrade system, which grows by stars and stages. */
export class AdvanceTypeInfo extends record({
  type: ubyte,
  rate: intHundredths,
  stages: list(short, AdvanceStageInfo),
}) {}
