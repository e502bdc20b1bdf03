import { gameData } from '../../../core/app'
import { type CopyChapterInfo, MISSIONS_OF_CHAPTER } from '../../../data/copy/CopyChapterInfo'
import { COPYTYPE } from '../../../data/types/CopyType'

/** Returns how far the own role has climbed the tower. */
export function towerProgress() {
  const { COPY_LONG_WEN, COPY_LONG_WEN_FIRST_MISSION_ID } = COPYTYPE
  const passedId = gameData.vipInfo.copyCounts[COPY_LONG_WEN]?.maxMissionId ?? 0
  const isAtTop = passedId > 0 && passedId === COPYTYPE.getCopyTemplate(COPY_LONG_WEN)?.missionIds.at(-1)
  const nextId = passedId ? passedId + 1 : COPY_LONG_WEN_FIRST_MISSION_ID
  return {
    /** The highest passed stage, or 0. */
    passedId,
    isAtTop,
    /** The next stage, or the last one if all are passed. */
    openId: isAtTop ? passedId : nextId,
  }
}

/** Returns the chapter of the next stage. */
export function openChapter() {
  const chapters = gameData.copyInfo.longWenChapterInfoLst
  return chapters.find((chapter) => chapter.getIndexById(towerProgress().openId) >= 0) ?? chapters[0]
}

/** Returns the stage that is selected when a chapter opens. After the last stage, this is always that stage. */
export function openStageOf(chapter: CopyChapterInfo) {
  const { openId, isAtTop } = towerProgress()
  return isAtTop || chapter.getIndexById(openId) >= 0 ? openId : chapter.missionLst[0]?.id
}

/** Returns the number of a stage within its chapter, from 1 on. */
export const stageNumber = (missionId: number) => missionId % MISSIONS_OF_CHAPTER || MISSIONS_OF_CHAPTER
