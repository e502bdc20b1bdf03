import type { SceneHorseInfo } from '../infos/SceneHorseInfo'
import type { SceneMediator } from '../SceneMediator'

/** The mount by itself, while its rider jumps on or off. */
export class SceneHorse {
  initView(_info: SceneHorseInfo, _mediator: SceneMediator) {}
  setInView(_isInView: boolean) {}
  setAlpha(_alpha: number) {}
  dispose() {}
}
