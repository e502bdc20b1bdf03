import { app } from '../../core/app'
import { assert } from '../../core/log'
import type { EngineNode, Point } from '../../platform/engine/EngineNode'
import type { DisplayProxy } from '../display/DisplayProxy'

/** A figure that plays an effect. */
export interface EffectView extends DisplayProxy {
  /** Its first one unless another is named. */
  playAction(action?: number): void
  setColor(color: number): void
  /** Told whenever its pictures have arrived. */
  setLoadedCallback(loaded: () => void): void
}
export interface EffectOptions {
  position?: Point
  /** Upside down. */
  invertY?: boolean
  /** It ends itself when it has played; true by default. */
  disposeOnEnd?: boolean
  scale?: number
  /** How long the loader keeps the sheet; one of the release kinds. */
  loadKind?: number
}
/** Gives none for an id that no figure has. */
type EffectMaker = (id: number, options: EffectOptions) => EffectView | undefined

/** Effects by their figure's id. The figures register how one is made; until then nothing is shown. */
export class EffectFactory {
  private maker: EffectMaker | undefined

  registerMaker(maker: EffectMaker) {
    this.maker = maker
  }

  /** In no container yet, and not playing. */
  create(id: number, options: EffectOptions = {}): EffectView | undefined {
    return this.maker && assert(this.maker(id, options), '找不到对应的特效:{0}', id)
  }

  /** Playing at once; over the scene's objects unless a container is named. */
  attachEffect(id: number, { container, ...options }: EffectOptions & { container?: EngineNode } = {}) {
    const effect = this.create(id, options)
    effect?.init(container ?? app.layerManager.sceneEffectLayer)
    effect?.playAction()
    return effect
  }
}
