import { app } from '../../core/app'
import { type CarriedData, EventDispatcher, type EventHandler } from '../../core/EventDispatcher'
import type { FrameCallback } from '../../core/FrameTicker'
import { GameEvent } from '../../core/GameEvent'
import { type EventSource, Ties } from '../../core/Ties'
import type { EventId } from '../../data/types/EventType'
import { ColorMode } from '../../platform/engine/colorModes'
import { EngineNode, type Rect } from '../../platform/engine/EngineNode'
import type { Picture } from '../../platform/engine/Picture'
import type { Layout, LayoutNodes, WidgetOf } from '../layout/layout'
import { TouchClickHelper, type TouchHandler, type TouchOptions } from './TouchClickHelper'

/** What a node keeps, and which of its uses: what comes from the pool may serve somebody else by now. */
interface Kept {
  part: { dispose(): void }
  use: number
}

/**
 * The base of everything that is shown: an engine node with events, touches and children built from a layout. Whatever
 * hangs on it is disposed of with it, and so is what it `keep`s; what it `listen`s to and does `everyFrame` ends then.
 */
export class NxNode<L extends Layout = Layout<LayoutNodes>> extends EngineNode {
  touchEnabled = true
  /** Offset and growth of the area that takes touches. */
  touchMargin: Rect = { x: 0, y: 0, width: 0, height: 0 }
  /** Stands while a picture is loading for this widget; the loader's mark. */
  loadPending = false
  private userData: number | undefined
  private layoutChildren: Map<string, NxNode> | undefined
  private events: EventDispatcher | undefined
  private ties: Ties | undefined
  private kept: Kept[] = []
  /** How often it has gone back to the pool. */
  private use = 0

  constructor(layoutName?: L['name'], view?: Picture) {
    super(view)
    if (layoutName) this.layoutChildren = app.layoutBuilder.build(layoutName, this)
  }

  /** A widget of the layout, wherever in it. */
  getChildByName<K extends string & keyof L['nodes']>(name: K): WidgetOf<L['nodes'][K]> {
    const child = this.findChild(name)
    if (!child) throw new Error(`${this.constructor.name} has no child "${name}"`)
    return child as WidgetOf<L['nodes'][K]>
  }

  /** For what only some layouts have. */
  protected findChild(name: string): NxNode | undefined {
    return this.layoutChildren?.get(name)
  }

  // Events of this object

  addEventListener<I extends EventId>(id: I, handler: EventHandler<I>, target: object) {
    this.events ??= new EventDispatcher()
    this.events.addEventListener(id, handler, target)
  }
  removeEventListener<I extends EventId>(id: I, handler: EventHandler<I>, target: object) {
    this.events?.removeEventListener(id, handler, target)
  }
  removeListenersOf(target: object) {
    this.events?.removeListenersOf(target)
  }
  protected announce<I extends EventId>(id: I, ...[data]: CarriedData<I>) {
    this.events?.dispatchEvent(new GameEvent(id, this, data))
  }

  // What it hears and does, until it is disposed of

  protected listen<I extends EventId>(source: EventSource, id: I, handler: EventHandler<I>) {
    this.tied.listen(source, id, handler)
  }
  /** Hears nothing more from this one. */
  protected unlisten(source: EventSource | undefined) {
    if (source) this.ties?.unlisten(source)
  }
  /** With each step of the game; `app.ticker.removeFrameCallback(callback, this)` ends it earlier. */
  protected everyFrame(callback: FrameCallback) {
    this.tied.everyFrame(callback)
  }
  /** Right before each picture is drawn; `app.ticker.removeRenderCallback(callback, this)` ends it earlier. */
  protected everyPicture(callback: FrameCallback) {
    this.tied.everyPicture(callback)
  }
  private get tied() {
    this.ties ??= new Ties(this)
    return this.ties
  }

  // Touches

  /** One registration a node: a new one replaces it, one without handlers removes it. */
  addListener(target: object, onClick?: TouchHandler<this>, options: TouchOptions<this> = {}) {
    const { onBegan, onEnded, onMoved, onDoubleClick } = options
    if (!(onClick || onBegan || onEnded || onMoved || onDoubleClick)) return this.removeListener()
    const helper = this.touch instanceof TouchClickHelper ? this.touch : new TouchClickHelper(this)
    helper.serve(target, onClick as TouchHandler, options as TouchOptions)
    this.touch = helper
  }
  protected removeListener() {
    if (this.touch instanceof TouchClickHelper) this.touch.dispose()
    this.touch = undefined
  }

  /** In the scene, and visible with all that holds it. */
  get isOnScreen() {
    let node: EngineNode | undefined = this
    while (node !== app.scene) {
      if (!node?.visible) return false
      node = node.getParent()
    }
    return true
  }

  setTouchEnabled(enabled: boolean) {
    this.touchEnabled = enabled
  }
  extendTouchArea(x: number, y: number, width: number, height: number) {
    this.touchMargin = { x, y, width, height }
  }

  // Life

  /** For what does not hang on this node, or not always: it is disposed of with it all the same. */
  protected keep<P extends { dispose(): void } | undefined>(part: P) {
    if (part) this.kept.push({ part, use: NxNode.useOf(part) })
    return part
  }

  /** What else has to happen when the node ends; once, and before what was asked for earlier. */
  atEnd(act: () => void) {
    this.keep({ dispose: act })
  }

  private static useOf(part: object) {
    return part instanceof NxNode ? part.use : 0
  }

  /** For good: what it hears, whatever hangs on it, whatever it keeps, the node itself. */
  override dispose() {
    if (this.released) return
    this.cutLoose()
    this.release()
  }
  private cutLoose() {
    this.events?.dispose()
    this.events = undefined
    this.ties?.cut()
    this.removeListener()
    for (const { part, use } of this.kept.splice(0).reverse()) if (NxNode.useOf(part) === use) part.dispose()
    for (const child of [...this.children]) child.dispose()
    this.layoutChildren = undefined
  }

  /** As new, for widgets that are used again. */
  resetForReuse() {
    this.use++
    this.removeFromParent()
    this.cutLoose()
    this.name = ''
    this.tag = 0
    this.touchEnabled = true
    this.touchMargin = { x: 0, y: 0, width: 0, height: 0 }
    this.loadPending = false
    this.userData = undefined
    this.setClip(undefined)
    this.setPosition(0, 0)
    this.setAnchorPoint(0.5, 0.5)
    this.setScale(1)
    this.setRotation(0)
    this.setVisible(true)
    this.setOpacity(255)
    this.setColor(0xffffff)
    this.setColorMode(ColorMode.normal)
    this.setAdditive(false)
    this.setCascadeOpacityEnabled(false)
    this.setCascadeColorEnabled(false)
  }

  // Agreed on, not used yet

  /** One free value, such as a row's index. */
  setUserData(data: number | undefined) {
    this.userData = data
  }
  getUserData() {
    return this.userData
  }
}
