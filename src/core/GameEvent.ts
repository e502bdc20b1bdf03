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
