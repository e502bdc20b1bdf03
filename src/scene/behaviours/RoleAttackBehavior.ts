import type { SceneFighterInfo } from '../infos/SceneFighterInfo'
import type { SceneMediator } from '../SceneMediator'
import type { AttackInfo } from './AttackInfo'

/** Plays the attacks of one fighter. */
export class RoleAttackBehavior {
  constructor(
    readonly fighter: SceneFighterInfo,
    readonly mediator: SceneMediator,
  ) {}

  init(_attack: AttackInfo) {}
  dispose() {}
}
