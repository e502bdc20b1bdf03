import type { StageOpenInfo } from './StageOpenInfo'

/** The gem slots of a piece of equipment. Agreed on, not used yet. */
export class StageOpenList {
  readonly slots: StageOpenInfo[] = []

  /** The level is that of the player who owns the piece. */
  constructor(readonly level: number) {}
}
