import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { ints } from './textKinds'

/** The effect of a buff on a role on the map. */
export class BuffEffectTemplateInfo extends record({
  id: int,
  /**
   * The meaning of `effect`. 1 = a figure, 3 = a scale in percent, 4 = a figure of the follower, 5 = a figure that
   * turns.
   */
  type: int,
  /** What the role cannot do during the effect. */
  states: ints,
  /** 0 for none. */
  effect: int,
  /** Only the effect with the highest priority is shown. */
  priority: int,
}) {}
