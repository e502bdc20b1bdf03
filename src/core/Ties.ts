import type { EventId } from '../data/types/EventType'
import { app } from './app'
import type { EventHandler } from './EventDispatcher'
import type { FrameCallback } from './FrameTicker'

/** Anything that dispatches events: models, the event bus, widgets. */
export interface EventSource {
  addEventListener<I extends EventId>(id: I, handler: EventHandler<I>, target: object): void
  removeListenersOf(target: object): void
}

/** The event listeners and frame callbacks of one owner. `cut` removes them all. */
export class Ties {
  private readonly sources = new Set<EventSource>()
  private ticks = false

  constructor(private readonly owner: object) {}

  listen<I extends EventId>(source: EventSource, id: I, handler: EventHandler<I>) {
    source.addEventListener(id, handler, this.owner)
    this.sources.add(source)
  }
  /** Removes the owner's listeners from this source. */
  unlisten(source: EventSource) {
    if (this.sources.delete(source)) source.removeListenersOf(this.owner)
  }

  everyFrame(callback: FrameCallback) {
    this.ticks = true
    app.ticker.addFrameCallback(callback, this.owner)
  }
  everyPicture(callback: FrameCallback) {
    this.ticks = true
    app.ticker.addRenderCallback(callback, this.owner)
  }

  cut() {
    for (const source of this.sources) source.removeListenersOf(this.owner)
    this.sources.clear()
    if (this.ticks) app.ticker.removeCallbacksOf(this.owner)
    this.ticks = false
  }
}
