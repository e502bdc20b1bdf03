import { byte, short } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** A square of the secret realm. */
export class MiJingTemplateInfo extends record({
  id: short,
  type: byte,
  /**
   * One row. Type 1: item, count. Type 2: item, unused, effect. Type 3: effect, squares to go on (4 goes to the end), 1
   * for mirrored.
   */
  values: intRows,
}) {}
