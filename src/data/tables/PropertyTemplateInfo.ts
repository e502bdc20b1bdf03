import { byte, int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { ints } from './textKinds'

/** An attribute: its name and the value of one point. */
export class PropertyTemplateInfo extends record({
  id: int,
  name: text,
  /** Battle power per point, in hundredths. */
  _fightParam: int,
  /** If not 0, values are shown in percent. */
  percentage: byte,
  /** The lowest and the highest value of the best re-rolls. */
  xiLianBestNumLst: ints,
  /** Equipment score per point, in hundredths. */
  scoreParam: int,
}) {
  // Part of the agreed interface, not called yet

  percent() {
    return this._fightParam / 100
  }
}
