import type { SelfScenePetInfo } from '../infos/SelfScenePetInfo'
import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'

/** Lets the own pet fight beside its player. */
export class PetAttackBehavior {
  constructor(
    readonly pet: SelfScenePetInfo,
    readonly selfRole: SelfSceneRoleInfo,
  ) {}

  dispose() {}
}
