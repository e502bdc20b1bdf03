import type { CarriedBy, EVENTTYPE } from '../data/types/EventType'

/** `EventData` says what each event carries. */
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

/** What a method gets that listens to this event: `onFinished({ data: taskId }: EventOf<'common_taskFinished'>)`. */
export type EventOf<K extends keyof typeof EVENTTYPE> = GameEvent<CarriedBy<(typeof EVENTTYPE)[K]>>
