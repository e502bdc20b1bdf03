import type { SceneFighterInfo } from '../infos/SceneFighterInfo'
import type { AttackInfo } from './AttackInfo'
import type { BehitInfo } from './BehitInfo'

/** Shows what one stroke does to a fighter. It comes from the `SceneEffectCache`. */
export class RoleBehitBehavior {
  init(_fighter: SceneFighterInfo, _hit: BehitInfo, _attack: AttackInfo, _index: number, _isLast: boolean) {}
  /** Ready for another hit. */
  clear() {}
  dispose() {}
}
