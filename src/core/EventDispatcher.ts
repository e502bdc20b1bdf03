import type { CarriedBy, EventId } from '../data/types/EventType'
import { app } from './app'
import { GameEvent } from './GameEvent'
import { reportFault } from './log'

export type EventHandler<I = EventId> = (event: GameEvent<CarriedBy<I>>) => void
/** Left out where an event carries nothing. */
export type CarriedData<I> = undefined extends CarriedBy<I> ? [data?: CarriedBy<I>] : [data: CarriedBy<I>]

/** A handler, the object on which it is called, and whether it still is. */
export class EventListenerRecord<H = EventHandler> {
  live = true
  constructor(
    readonly handler: H,
    readonly target: object,
  ) {}
}

/** Listeners by numeric event id. The global event bus is one, and most data models are. */
export class EventDispatcher {
  #listeners: Map<number, EventListenerRecord[]> | undefined = new Map()
  #sweeping = false

  /** A listener that is registered already is only made live again. */
  addEventListener<I extends EventId>(id: I, handler: EventHandler<I>, target: object) {
    if (!this.#listeners) return
    const records = this.#listeners.get(id) ?? []
    this.#listeners.set(id, records)
    const known = records.find((record) => record.handler === handler && record.target === target)
    if (known) known.live = true
    else records.push(new EventListenerRecord(handler, target))
  }

  /** The listener is not called again, also not by a dispatch that is going on. */
  removeEventListener<I extends EventId>(id: I, handler: EventHandler<I>, target: object) {
    const record = this.#listeners?.get(id)?.find((one) => one.handler === handler && one.target === target)
    if (!record) return
    record.live = false
    this.sweepSoon()
  }
  /** Whatever event they are for. */
  removeListenersOf(target: object) {
    for (const record of this.records()) if (record.target === target) record.live = false
    this.sweepSoon()
  }

  /** All listeners, whatever they hear, with those that are being dropped. */
  *records(): Iterable<EventListenerRecord> {
    for (const records of this.#listeners?.values() ?? []) yield* records
  }

  /** Calls the newest listener first. One that throws is reported and does not stop the others. */
  dispatchEvent(event: GameEvent<unknown>) {
    const records = this.#listeners?.get(event.type)
    if (!records) return
    // What is added meanwhile stands behind the start and waits for the next event.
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

  /** Short for the usual case: this object tells that something of its own changed. */
  announce<I extends EventId>(id: I, ...[data]: CarriedData<I>) {
    this.dispatchEvent(new GameEvent(id, this, data))
  }

  /**
   * Every value back to that of a new object of the same class, so that nothing of one role shows in the next.
   * Listeners stay, and so do members that have listeners of their own: reset these yourself.
   */
  protected startAnew(fresh: EventDispatcher) {
    for (const [name, value] of Object.entries(fresh)) {
      if (!(value instanceof EventDispatcher)) Object.assign(this, { [name]: value })
    }
  }

  /** Drops all listeners; later dispatches do nothing. */
  dispose() {
    this.#listeners = undefined
  }

  private sweepSoon() {
    // Models exist before the ticker does; what they removed by then goes with the next removal.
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
