import type { SceneMonsterInfo } from '../infos/SceneMonsterInfo'
import type { SceneMediator } from '../SceneMediator'

/** Shows a monster, and after it others with the same figure. */
export class SceneMonster {
  initView(_info: SceneMonsterInfo, _mediator: SceneMediator) {}
  dispose() {}
}
