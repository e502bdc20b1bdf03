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

/** A kept part and its `use` at that time. If the number has changed, the pooled part has another owner by now. */
interface Kept {
  part: { dispose(): void }
  use: number
}

/**
 * The base of all visible widgets: an engine node with events, touches and children from a layout. Disposing of it also
 * disposes of its children and of everything passed to `keep`, and ends `listen` and `everyFrame`.
 */
export class NxNode<L extends Layout = Layout<LayoutNodes>> extends EngineNode {
  touchEnabled = true
  /** Offset and growth of the touch area. */
  touchMargin: Rect = { x: 0, y: 0, width: 0, height: 0 }
  /** Set by the loader while it loads a picture for this widget. */
  loadPending = false
  private userData: number | undefined
  private layoutChildren: Map<string, NxNode> | undefined
  private events: EventDispatcher | undefined
  private ties: Ties | undefined
  private kept: Kept[] = []
  /** How often the node was returned to the pool. */
  private use = 0

  constructor(layoutName?: L['name'], view?: Picture) {
    super(view)
    if (layoutName) this.layoutChildren = app.layoutBuilder.build(layoutName, this)
  }

  /** Returns a widget of the layout, at any depth. Throws if there is none. */
  getChildByName<K extends string & keyof L['nodes']>(name: K): WidgetOf<L['nodes'][K]> {
    const child = this.findChild(name)
    if (!child) throw new Error(`${this.constructor.name} has no child "${name}"`)
    return child as WidgetOf<L['nodes'][K]>
  }

  /** Like `getChildByName`, for widgets that only some layouts have. */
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

  // Listeners and callbacks, which end when the node is disposed of

  protected listen<I extends EventId>(source: EventSource, id: I, handler: EventHandler<I>) {
    this.tied.listen(source, id, handler)
  }
  /** Removes all listeners on this source. */
  protected unlisten(source: EventSource | undefined) {
    if (source) this.ties?.unlisten(source)
  }
  /** Calls back on every game frame. `app.ticker.removeFrameCallback(callback, this)` ends it earlier. */
  protected everyFrame(callback: FrameCallback) {
    this.tied.everyFrame(callback)
  }
  /**
   * Calls back on every screen frame, just before it is drawn. `app.ticker.removeRenderCallback(callback, this)` ends
   * it earlier.
   */
  protected everyPicture(callback: FrameCallback) {
    this.tied.everyPicture(callback)
  }
  private get tied() {
    this.ties ??= new Ties(this)
    return this.ties
  }

  // Touches

  /** Sets the touch handlers of this node. A new call replaces them, and a call without handlers removes them. */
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

  /** Whether the node is in the scene and visible, together with all its parents. */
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

  // Disposal

  /** Disposes of `part` together with this node. Use this for parts that are not always children of the node. */
  protected keep<P extends { dispose(): void } | undefined>(part: P) {
    if (part) this.kept.push({ part, use: NxNode.useOf(part) })
    return part
  }

  /** Calls back once when the node is disposed of. The newest callback is called first. */
  atEnd(act: () => void) {
    this.keep({ dispose: act })
  }

  private static useOf(part: object) {
    return part instanceof NxNode ? part.use : 0
  }

  /** Ends listeners, children, kept parts and the node itself for good. */
  override dispose() {
    if (this.released) return
    this.disposeParts()
    this.release()
  }
  private disposeParts() {
    this.events?.dispose()
    this.events = undefined
    this.ties?.cut()
    this.removeListener()
    for (const { part, use } of this.kept.splice(0).reverse()) if (NxNode.useOf(part) === use) part.dispose()
    for (const child of [...this.children]) child.dispose()
    this.layoutChildren = undefined
  }

  /** Resets the node, so that it can be reused. */
  resetForReuse() {
    this.use++
    this.removeFromParent()
    this.disposeParts()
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

  // Part of the agreed interface, not called yet

  /** Free for the owner, for example for the index of a row. */
  setUserData(data: number | undefined) {
    this.userData = data
  }
  getUserData() {
    return this.userData
  }
}
