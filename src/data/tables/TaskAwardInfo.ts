import { strSplitToIntArrays } from '../../core/utils/splitText'
import { joinRows, textOf } from './textKinds'

export interface TaskAwardInfo {
  templateId: number
  count: number
  qhLevel: number
  quality: number
  career: number
}

/** "template,count,strengthening level,quality,unused,career|…". Missing numbers are 0. */
export const taskAwards = textOf(
  (source): TaskAwardInfo[] =>
    strSplitToIntArrays(source.split('|').filter(Boolean).join('|')).map(
      ([templateId = 0, count = 0, qhLevel = 0, quality = 0, , career = 0]) => ({
        templateId,
        count,
        qhLevel,
        quality,
        career,
      }),
    ),
  (awards) =>
    joinRows(
      awards.map(({ templateId, count, qhLevel, quality, career }) => [templateId, count, qhLevel, quality, 0, career]),
    ),
)
