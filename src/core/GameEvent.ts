export class GameEvent<T = unknown> {
  constructor(
    readonly type: number,
    readonly target: object,
    readonly data?: T,
  ) {}
}
