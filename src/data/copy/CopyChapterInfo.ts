import type { CopyMissionTemplateInfo } from '../tables/CopyMissionTemplateInfo'

/** Eight missions of the dragon-pattern dungeon. */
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
