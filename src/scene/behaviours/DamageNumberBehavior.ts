import type { SceneFighterInfo } from '../infos/SceneFighterInfo'
import type { SceneMediator } from '../SceneMediator'

/** Numbers that rise over a fighter, one after another. It ends itself. */
export class DamageNumberBehavior {
  constructor(
    readonly fighter: SceneFighterInfo,
    readonly mediator: SceneMediator,
  ) {}

  /** What each stroke takes, how it hits, and from whom it comes. */
  init(_changes: readonly number[], _kinds: readonly number[], _source: number) {}
}
