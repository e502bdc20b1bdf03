import type { EventSource } from '../../../core/Ties'
import type { EventId } from '../../types/EventType'

/** The bags have changed, or the balances, or a second has passed. */
export type Occasion = 'bag' | 'money' | 'time'
/** Or somebody tells of one of these events. */
export type Cause = Occasion | readonly [from: EventSource, ...events: EventId[]]

/** How much of one kind waits for the player, and what may change that, besides a new level or day. */
export interface RedDot {
  /** One of `POPUPTYPE`. */
  readonly kind: number
  readonly count: () => number | boolean
  readonly after: readonly Cause[]
  /** The tab behind which it lies, if `POPUPTYPE` names none and the tab opens later than its window. */
  readonly tab?: number
  /** Until the server tells of this role, its model still knows the last one. */
  readonly waitsForServer?: true
  /** For a kind that makes an icon glow once a day: the key that remembers the day. */
  readonly remindKey?: string
  /** Told on the bus after each count, besides `pop_update`. */
  readonly notice?: EventId<undefined>
}
