import { int, list, mapped, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { AdvanceStageInfo } from './AdvanceStageInfo'

const hundredths = mapped(
  int,
  (value) => value / 100,
  (value: number) => Math.round(value * 100),
)

/** An upgrade system, which grows by stars and stages. */
export class AdvanceTypeInfo extends record({
  type: ubyte,
  rate: hundredths,
  stages: list(short, AdvanceStageInfo),
}) {}
