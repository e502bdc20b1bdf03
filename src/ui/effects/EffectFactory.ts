import { app } from '../../core/app'
import { assert } from '../../core/log'
import type { FigureStyleInfo } from '../../data/player/FigureStyleInfo'
import type { ActionTemplateInfo } from '../../data/tables/ActionTemplateInfo'
import type { ColorMode } from '../../platform/engine/colorModes'
import type { EngineNode, Point } from '../../platform/engine/EngineNode'
import type { DisplayProxy } from '../display/DisplayProxy'

export type ActionCallback = (action: ActionTemplateInfo) => void
/** The color modes for whole figures. */
export type PlainColorMode = Exclude<ColorMode, typeof ColorMode.highlight>

/** A figure that plays an effect. See `FigureView` for its methods. */
export interface EffectView extends DisplayProxy {
  /** Plays an action, by default the first one. Returns false if it does not start. */
  playAction(action?: number, startIndex?: number): boolean
  setStartFrameIndex(index: number): void
  getCurrentFrameIndex(): number
  stopNewAction(): void
  startNewAction(): void
  stopFramePlayback(): void
  stopAndHide(stopAtLast?: boolean): void
  setRecyclable(giveBack: () => void): void
  /** Called after an action has ended. With a callback, the figure does not stop and hide itself. */
  setCallback(onEnd: ActionCallback | undefined): void
  /** Called whenever its pictures have been loaded. */
  setLoadedCallback(loaded: () => void): void
  setFiguresLoadedFirstFrame(shows: boolean): void
  isShown(): boolean
  setInvertY(invertY: boolean): void
  setColor(color: number): void
  setColorMode(mode: PlainColorMode): void
  /** Look and direction of the figure. */
  getInfo(): FigureStyleInfo
}
/** Options for creating a figure. */
export interface FigureOptions {
  /** If true, positions are in pixels of the map, y down. */
  invertY?: boolean
  /** If true, the figure disposes of itself after playing. True by default. */
  disposeOnEnd?: boolean
  /** One of the release kinds: how long the loader keeps the sheet. */
  loadKind?: number
}
interface EffectOptions extends FigureOptions {
  position?: Point
  scale?: number
}
interface AttachOptions extends EffectOptions {
  /** By default the effect layer of the scene. */
  container?: EngineNode
  /** Depth in the container. */
  depth?: number
  /** Called whenever its pictures have been loaded, possibly at once. */
  onLoaded?: (() => void) | undefined
}
/** Returns `undefined` if no figure has the id. */
type EffectMaker = (id: number, options: FigureOptions) => EffectView | undefined

/** Creates effects by figure id. Until the figures register a maker, nothing is shown. */
export class EffectFactory {
  private maker: EffectMaker | undefined

  registerMaker(maker: EffectMaker) {
    this.maker = maker
  }

  /** Creates an effect that is not playing yet and has no container. */
  create(id: number, { position, scale, ...options }: EffectOptions = {}): EffectView | undefined {
    const effect = this.maker && assert(this.maker(id, options), '找不到对应的特效:{0}', id)
    if (position) effect?.move(position.x, position.y)
    if (scale !== undefined) effect?.setScale(scale)
    return effect
  }

  /** Creates an effect, adds it to a container and plays it. */
  attachEffect(id: number, { container, depth, onLoaded, ...options }: AttachOptions = {}) {
    const effect = this.create(id, options)
    if (onLoaded) effect?.setLoadedCallback(onLoaded)
    effect?.init(container ?? app.layerManager.sceneEffectLayer, depth)
    effect?.playAction()
    return effect
  }
}
