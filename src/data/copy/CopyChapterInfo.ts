import type { CopyMissionTemplateInfo } from '../tables/CopyMissionTemplateInfo'

export const MISSIONS_OF_CHAPTER = 8

/** Some missions of the dragon-pattern dungeon, which is told in chapters. */
export class CopyChapterInfo {
  constructor(
    /** From 1 on. */
    readonly index: number,
    readonly missionLst: readonly CopyMissionTemplateInfo[],
  ) {}

  /** −1 for a mission of another chapter. */
  getIndexById(missionId: number) {
    return this.missionLst.findIndex(({ id }) => id === missionId)
  }
}
