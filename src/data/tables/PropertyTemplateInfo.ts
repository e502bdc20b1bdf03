import { byte, int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { ints } from './textKinds'

/** An attribute: its name, and what a point of it is worth. */
export class PropertyTemplateInfo extends record({
  id: int,
  name: text,
  /** Battle power, in hundredths. */
  _fightParam: int,
  /** Not 0 for values that are shown in percent. */
  percentage: byte,
  /** Lowest and highest of the best re-rolls. */
  xiLianBestNumLst: ints,
  /** Equipment score, in hundredths. */
  scoreParam: int,
}) {
  // Agreed on, not used yet

  percent() {
    return this._fightParam / 100
  }
}
