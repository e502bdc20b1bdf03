import { gameData } from '../../../core/app'
import type { CopyBaseSceneInfo } from '../../../data/copy/CopyBaseSceneInfo'

/** Returns the target of this wave and how many of them are dead: "灰狼(3/10)". */
export function killTarget({ currentMonsterId, monsterRemain, monsterTotal }: CopyBaseSceneInfo) {
  const name = gameData.templates.monsterTemplateList.records.get(currentMonsterId)?.name ?? '敌人'
  return `${name}(${monsterTotal - monsterRemain}/${monsterTotal})`
}
