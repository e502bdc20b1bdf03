import type { CarriedBy, EVENTTYPE } from '../data/types/EventType'

/** `EventData` lists the type of `data` for each event. */
export class GameEvent<T = unknown> {
  readonly data: T

  constructor(
    readonly type: number,
    readonly target: object,
    data?: T,
  ) {
    this.data = data as T
  }
}

/** The parameter of an event handler: `onFinished({ data: taskId }: EventOf<'common_taskFinished'>)`. */
export type EventOf<K extends keyof typeof EVENTTYPE> = GameEvent<CarriedBy<(typeof EVENTTYPE)[K]>>
