import { app } from '../../core/app'
import { assert } from '../../core/log'
import type { FigureStyleInfo } from '../../data/player/FigureStyleInfo'
import type { ActionTemplateInfo } from '../../data/tables/ActionTemplateInfo'
import type { ColorMode } from '../../platform/engine/colorModes'
import type { EngineNode, Point } from '../../platform/engine/EngineNode'
import type { DisplayProxy } from '../display/DisplayProxy'

export type ActionCallback = (action: ActionTemplateInfo) => void
/** What a whole figure can be coloured with. */
export type PlainColorMode = Exclude<ColorMode, typeof ColorMode.highlight>

/** A figure that plays an effect; `FigureView` tells what its methods do. */
export interface EffectView extends DisplayProxy {
  /** Its first one unless another is named. False if it does not start. */
  playAction(action?: number, startIndex?: number): boolean
  setStartFrameIndex(index: number): void
  getCurrentFrameIndex(): number
  stopNewAction(): void
  startNewAction(): void
  stopFramePlayback(): void
  stopAndHide(stopAtLast?: boolean): void
  setRecyclable(giveBack: () => void): void
  /** After an action that ends. With a callback the figure stays as it is. */
  setCallback(onEnd: ActionCallback | undefined): void
  /** Told whenever its pictures have arrived. */
  setLoadedCallback(loaded: () => void): void
  setFiguresLoadedFirstFrame(shows: boolean): void
  isShown(): boolean
  setInvertY(invertY: boolean): void
  setColor(color: number): void
  setColorMode(mode: PlainColorMode): void
  /** What it looks like and where it faces. */
  getInfo(): FigureStyleInfo
}
/** What a figure needs to know when it is made. */
export interface FigureOptions {
  /** Its place is in pixels of the map, y down. */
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
  /** Told whenever its pictures have arrived, also at once. */
  onLoaded?: (() => void) | undefined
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
  attachEffect(id: number, { container, depth, onLoaded, ...options }: AttachOptions = {}) {
    const effect = this.create(id, options)
    if (onLoaded) effect?.setLoadedCallback(onLoaded)
    effect?.init(container ?? app.layerManager.sceneEffectLayer, depth)
    effect?.playAction()
    return effect
  }
}
