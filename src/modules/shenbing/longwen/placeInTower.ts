import { STAGES_OF_CHAPTER } from '../../../data/copy/copyRules'

/** Returns a text like "万象塔第2章第1回". Stages count from 1. */
export function placeInTower(stage: number) {
  const chapter = Math.ceil(stage / STAGES_OF_CHAPTER)
  return `万象塔第${chapter}章第${stage - (chapter - 1) * STAGES_OF_CHAPTER}回`
}
