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
/** What a figure needs to know when it is made. */
interface FigureOptions {
  /** Upside down. */
  invertY?: boolean
  /** It ends itself when it has played; true by default. */
  disposeOnEnd?: boolean
  /** How long the loader keeps the sheet; one of the release kinds. */
  loadKind?: number
}
interface EffectOptions extends FigureOptions {
  position?: Point
  scale?: number
}
interface AttachOptions extends EffectOptions {
  /** The scene's effects by default. */
  container?: EngineNode
  /** Among the container's children. */
  depth?: number
}
/** Gives none for an id that no figure has. */
type EffectMaker = (id: number, options: FigureOptions) => EffectView | undefined

/** Effects by their figure's id. The figures register how one is made; until then nothing is shown. */
export class EffectFactory {
  private maker: EffectMaker | undefined

  registerMaker(maker: EffectMaker) {
    this.maker = maker
  }

  /** In no container yet, and not playing. */
  create(id: number, { position, scale, ...options }: EffectOptions = {}): EffectView | undefined {
    const effect = this.maker && assert(this.maker(id, options), '找不到对应的特效:{0}', id)
    if (position) effect?.move(position.x, position.y)
    if (scale !== undefined) effect?.setScale(scale)
    return effect
  }

  /** Playing at once. */
  attachEffect(id: number, { container, depth, ...options }: AttachOptions = {}) {
    const effect = this.create(id, options)
    effect?.init(container ?? app.layerManager.sceneEffectLayer, depth)
    effect?.playAction()
    return effect
  }
}
