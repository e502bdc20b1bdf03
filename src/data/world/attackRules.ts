import type { Point } from '../../platform/engine/EngineNode'
import { WARSTATETYPE } from '../types/WarStateType'
import type { MapGridData } from './MapGridData'

/** A fighter on a map, as used by both client and server. */
export interface Combatant {
  /** All camps of the fighter. */
  readonly warStates: readonly number[]
  /** The first camp, or one of `WARSTATETYPE`. */
  readonly warState: number
  readonly scenePos: Readonly<Point>
}

/** From this level on, players may attack each other. */
export const PK_LEVEL = 60

export function areAllies(a: Combatant, b: Combatant) {
  return a.warStates.some((camp) => b.warStates.includes(camp))
}

/** Returns why a player must not attack another one here, or `undefined` if it is allowed. */
export function getAttackRefusal(attacker: Combatant, target: Combatant, grid: MapGridData | undefined) {
  const { PEACE, PROTECT, ALL } = WARSTATETYPE
  if (attacker.warState === PEACE) return '和平模式不能攻击'
  if (attacker.warState === PROTECT || target.warState === PROTECT) return '保护时间段内不能攻击'
  if (attacker.warState !== ALL && areAllies(attacker, target)) return '同阵营不能攻击'
  return isSafe(attacker, grid) || isSafe(target, grid) ? '安全区中不能攻击该对象' : undefined
}

function isSafe({ scenePos }: Combatant, grid: MapGridData | undefined) {
  return !!grid?.getCellAt(scenePos.x, scenePos.y).isSafeArea()
}
