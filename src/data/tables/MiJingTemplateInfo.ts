import { byte, short } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** A square on the board of the secret realm. */
export class MiJingTemplateInfo extends record({
  id: short,
  type: byte,
  /**
   * One row. Type 1: item, count. Type 2: item, unused, effect. Type 3: effect, number of squares to advance (4 = to
   * the end), 1 = mirrored.
   */
  values: intRows,
}) {}
