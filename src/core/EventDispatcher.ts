import type { CarriedBy, EventId } from '../data/types/EventType'
import { app } from './app'
import { GameEvent } from './GameEvent'
import { reportFault } from './log'

export type EventHandler<I = EventId> = (event: GameEvent<CarriedBy<I>>) => void
/** The `data` argument of `announce`, which is optional for events without data. */
export type CarriedData<I> = undefined extends CarriedBy<I> ? [data?: CarriedBy<I>] : [data: CarriedBy<I>]

/** A handler and its `this` object. `live` is false once the listener was removed. */
export class EventListenerRecord<H = EventHandler> {
  live = true
  constructor(
    readonly handler: H,
    readonly target: object,
  ) {}
}

/** Calls listeners by numeric event id. The global event bus is a dispatcher, and so are most data models. */
export class EventDispatcher {
  #listeners: Map<number, EventListenerRecord[]> | undefined = new Map()
  #sweeping = false

  /** Registers a handler once per target, however often it is added. */
  addEventListener<I extends EventId>(id: I, handler: EventHandler<I>, target: object) {
    if (!this.#listeners) return
    const records = this.#listeners.get(id) ?? []
    this.#listeners.set(id, records)
    const known = records.find((record) => record.handler === handler && record.target === target)
    if (known) known.live = true
    else records.push(new EventListenerRecord(handler, target))
  }

  /** Takes effect at once, even during a dispatch. */
  removeEventListener<I extends EventId>(id: I, handler: EventHandler<I>, target: object) {
    const record = this.#listeners
      ?.get(id)
      ?.find((listener) => listener.handler === handler && listener.target === target)
    if (!record) return
    record.live = false
    this.removeSoon()
  }
  /** Removes the target's listeners for all events. */
  removeListenersOf(target: object) {
    for (const record of this.records()) if (record.target === target) record.live = false
    this.removeSoon()
  }

  /** The listeners of all events, including removed ones that are not swept yet. */
  *records(): Iterable<EventListenerRecord> {
    for (const records of this.#listeners?.values() ?? []) yield* records
  }

  /** Calls the newest listener first. Errors are reported and do not stop the other listeners. */
  dispatchEvent(event: GameEvent<unknown>) {
    const records = this.#listeners?.get(event.type)
    if (!records) return
    // Going backwards skips listeners that are added during the dispatch.
    for (let i = records.length - 1; i >= 0; i--) {
      const record = records[i]
      if (!record?.live) continue
      try {
        record.handler.call(record.target, event)
      } catch (error) {
        reportFault(`Listener of event ${event.type}`, error)
      }
    }
  }

  /** Dispatches an event with this object as its target. */
  announce<I extends EventId>(id: I, ...[data]: CarriedData<I>) {
    this.dispatchEvent(new GameEvent(id, this, data))
  }

  /**
   * Resets all values to those of a new object of the same class, so that nothing of one role is left for the next.
   * Listeners stay. Members that are dispatchers themselves are skipped: reset those yourself.
   */
  protected resetTo(fresh: EventDispatcher) {
    for (const [name, value] of Object.entries(fresh)) {
      if (!(value instanceof EventDispatcher)) Object.assign(this, { [name]: value })
    }
  }

  /** Removes all listeners for good. Later dispatches do nothing. */
  dispose() {
    this.#listeners = undefined
  }

  private removeSoon() {
    // Data models are created before the ticker. Listeners that are removed so early are swept with the next removal.
    if (this.#sweeping || !app?.ticker) return
    this.#sweeping = true
    app.ticker.addFrameCallback(this.sweep, this)
  }

  private sweep() {
    this.#sweeping = false
    app.ticker.removeFrameCallback(this.sweep, this)
    for (const [id, records] of this.#listeners ?? []) {
      const live = records.filter((record) => record.live)
      if (live.length) this.#listeners?.set(id, live)
      else this.#listeners?.delete(id)
    }
  }
}
