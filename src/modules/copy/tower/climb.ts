import { gameData } from '../../../core/app'
import { type CopyChapterInfo, MISSIONS_OF_CHAPTER } from '../../../data/copy/CopyChapterInfo'
import { COPYTYPE } from '../../../data/types/CopyType'

/** How far the own role has climbed the tower. */
export function climbed() {
  const { COPY_LONG_WEN, COPY_LONG_WEN_FIRST_MISSION_ID } = COPYTYPE
  const passedId = gameData.vipInfo.copyCounts[COPY_LONG_WEN]?.maxMissionId ?? 0
  const isAtTop = passedId > 0 && passedId === COPYTYPE.getCopyTemplate(COPY_LONG_WEN)?.missionIds.at(-1)
  const nextId = passedId ? passedId + 1 : COPY_LONG_WEN_FIRST_MISSION_ID
  return {
    /** The highest stage passed; 0 for none. */
    passedId,
    isAtTop,
    /** The next one; at the top, the last one. */
    openId: isAtTop ? passedId : nextId,
  }
}

/** The one in which the role is. */
export function openChapter() {
  const chapters = gameData.copyInfo.longWenChapterInfoLst
  return chapters.find((chapter) => chapter.getIndexById(climbed().openId) >= 0) ?? chapters[0]
}

/** The stage with which a chapter opens: at the top, only the last chapter has one. */
export function openStageOf(chapter: CopyChapterInfo) {
  const { openId, isAtTop } = climbed()
  return isAtTop || chapter.getIndexById(openId) >= 0 ? openId : chapter.missionLst[0]?.id
}

/** Within its chapter, from 1 on. */
export const stageNumber = (missionId: number) => missionId % MISSIONS_OF_CHAPTER || MISSIONS_OF_CHAPTER
