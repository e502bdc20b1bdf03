import type { EventDispatcher } from '../src/core/EventDispatcher'
import type { GameEvent } from '../src/core/GameEvent'
import type { CarriedBy, EventId } from '../src/data/types/EventType'

/** Notes what is announced from now on: its type, with the data if there is any. */
export function listen(told: unknown[], to: EventDispatcher, ...types: EventId[]) {
  const note = ({ type, data }: GameEvent) => told.push(data === undefined ? type : [type, data])
  for (const type of types) to.addEventListener(type, note, told)
}

/** The data of what is announced from now on. */
export function dataOf<I extends EventId>(to: EventDispatcher, type: I) {
  const all: CarriedBy<I>[] = []
  to.addEventListener(type, ({ data }) => all.push(data), all)
  return all
}
