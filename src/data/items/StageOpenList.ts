import type { StageOpenInfo } from './StageOpenInfo'

/** The gem slots of a piece of equipment. Part of the agreed interface, not called yet */
export class StageOpenList {
  readonly slots: StageOpenInfo[] = []

  /** The level of the player who owns the piece. */
  constructor(readonly level: number) {}
}
