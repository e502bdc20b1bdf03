import { app } from '../core/app'
import { isPointEqual } from '../core/utils/points'
import {
  MonsterLeaveAnswer,
  MonsterMoveAnswer,
  MonstersEnterAnswer,
  type SceneMonsterRecord,
} from '../net/scene/monsterMessages'
import type { Point } from '../platform/engine/EngineNode'
import { SceneMonsterInfo } from './infos/SceneMonsterInfo'
import type { SceneModule } from './SceneModule'

export function handleMonsterAnswers(module: SceneModule) {
  const { messageManager } = app
  const { monsterList } = module.sceneInfo
  messageManager.handle(MonstersEnterAnswer, ({ monsters }) => {
    for (const record of monsters) {
      if (record.hp > 0) enterView(module, record)
      else fall(monsterList.getMonster(record.monsterId), record.maxHp)
    }
  })
  messageManager.handle(MonsterLeaveAnswer, ({ monsterId }) => monsterList.removeMonster(monsterId))
  messageManager.handle(MonsterMoveAnswer, (move) => {
    const monster = monsterList.getMonster(move.monsterId)
    if (!monster) return module.messageSender.requestMonster(move.monsterId)
    monster.speed = move.speed
    if (monster.getHp() > 0) monster.walkPath(wayOf(move, [{ x: move.x, y: move.y }, ...move.path]))
  })
}

/**
 * Updates a known monster without moving it. A living monster can be replaced by one of another kind with the same id.
 */
function enterView(module: SceneModule, record: SceneMonsterRecord) {
  const { monsterList } = module.sceneInfo
  const present = monsterList.getMonster(record.monsterId)
  const known = present && present.getHp() > 0 && present.templateId === record.templateId ? present : undefined
  const monster = known ?? new SceneMonsterInfo(module)
  monster.setId(record.monsterId)
  monster.setWarStates(record.warStates)
  monster.setTemplate(record.templateId)
  monster.setHp(record.hp, record.maxHp)
  monster.speed = record.speed
  monster.setStateFlags(record.stateFlags)
  monster.buffState.clearBuffStates()
  for (const id of record.buffStates) monster.buffState.addBuffState(id)
  monster.buffState.refreshBuffStates()
  if (!known) {
    monster.appearAt(record, { x: record.jumpStartX, y: record.jumpStartY })
    monsterList.addMonster(monster)
  }
  monster.walkPath(wayOf(record, record.path))
}
function fall(monster: SceneMonsterInfo | undefined, maxHp: number) {
  monster?.setHp(0, maxHp)
  monster?.checkKilled()
}

/** Returns `undefined` if the path leads back to its start. */
const wayOf = (start: Point, path: readonly Point[]) => {
  const end = path.at(-1)
  return end && isPointEqual(end, start) ? undefined : path
}
