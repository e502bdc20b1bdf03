import type { SelfSceneRoleInfo } from '../infos/SelfSceneRoleInfo'

/** Gathers what the own role has before it, with a bar that fills. */
export class CollectBehavior {
  constructor(readonly selfRole: SelfSceneRoleInfo) {}

  /** What it gathers from now on; −1 for nothing. To be called with each change of its `collectId`. */
  init(_collectId: number) {}
  dispose() {}
}
