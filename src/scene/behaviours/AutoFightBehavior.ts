import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'

/** Lets the own role fight by itself, as its view lives. */
export class AutoFightBehavior {
  constructor(readonly selfRole: SelfSceneRoleInfo) {}

  /** Ends auto-fight, too. */
  dispose() {}
}
