import type { EventDispatcher } from '../src/core/EventDispatcher'
import type { GameEvent } from '../src/core/GameEvent'
import type { CarriedBy, EventId } from '../src/data/types/EventType'

/** Records the events that are announced from now on: their type, with the data if there is any. */
export function listen(events: unknown[], to: EventDispatcher, ...types: EventId[]) {
  const note = ({ type, data }: GameEvent) => events.push(data === undefined ? type : [type, data])
  for (const type of types) to.addEventListener(type, note, events)
}

/** Returns a list that collects the data of all further events of this type. */
export function dataOf<I extends EventId>(to: EventDispatcher, type: I) {
  const all: CarriedBy<I>[] = []
  to.addEventListener(type, ({ data }) => all.push(data), all)
  return all
}
