import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { ints } from './textKinds'

/** What a buff does to a role on the map. */
export class BuffEffectTemplateInfo extends record({
  id: int,
  /** What `effect` is: 1 a figure, 3 a scale in percent, 4 a figure of the follower, 5 a figure that turns. */
  type: int,
  /** What the role cannot do meanwhile. */
  states: ints,
  /** 0 for none. */
  effect: int,
  /** The effect with the highest one shows, alone. */
  priority: int,
}) {}
