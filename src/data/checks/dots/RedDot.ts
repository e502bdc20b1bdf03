import type { EventSource } from '../../../core/Ties'
import type { EventId } from '../../types/EventType'

/** Common reasons to count again: the bags have changed, the balances have changed, or a second has passed. */
export type Occasion = 'bag' | 'money' | 'time'
/** When to count again: on an occasion or after any of these events. */
export type Cause = Occasion | readonly [from: EventSource, ...events: EventId[]]

/**
 * How to count one kind of red dot, and when to count it again. Each new level and each new day also recounts all dots.
 */
export interface RedDot {
  /** One of `POPUPTYPE`. */
  readonly kind: number
  readonly count: () => number | boolean
  readonly after: readonly Cause[]
  /**
   * The tab that the player must have unlocked. Only needed if `POPUPTYPE` names none and the tab is unlocked later
   * than its window.
   */
  readonly tab?: number
  /**
   * If true, the dot is not counted before its first event, because until then the model still holds the previous
   * role's data.
   */
  readonly waitsForServer?: true
  /** For icons that glow once a day: the key under which the last day is stored. */
  readonly remindKey?: string
  /** An event that is announced after each count, besides `pop_update`. */
  readonly notice?: EventId<undefined>
}
