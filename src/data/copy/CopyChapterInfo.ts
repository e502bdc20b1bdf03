import type { CopyMissionTemplateInfo } from '../tables/CopyMissionTemplateInfo'

export const MISSIONS_OF_CHAPTER = 8

/** A chapter of the dragon-pattern dungeon with its missions. */
export class CopyChapterInfo {
  constructor(
    /** Starts at 1. */
    readonly index: number,
    readonly missionLst: readonly CopyMissionTemplateInfo[],
  ) {}

  /** Returns −1 for a mission of another chapter. */
  getIndexById(missionId: number) {
    return this.missionLst.findIndex(({ id }) => id === missionId)
  }
}
