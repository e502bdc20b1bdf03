import type { StageOpenInfo } from './StageOpenInfo'

/** The gem slots of a piece of equipment. */
export class StageOpenList {
  readonly slots: StageOpenInfo[] = []

  /** Of the player who owns the piece. */
  constructor(readonly level: number) {}
}
