import { app } from '../../core/app'
import { EventDispatcher, type EventHandler } from '../../core/EventDispatcher'
import type { GameEvent } from '../../core/GameEvent'
import { ColorMode } from '../../platform/engine/colorModes'
import { EngineNode, type Rect } from '../../platform/engine/EngineNode'
import type { Picture } from '../../platform/engine/Picture'
import type { Layout, LayoutNodes, WidgetOf } from '../layout/layout'
import { TouchClickHelper, type TouchHandler, type TouchOptions } from './TouchClickHelper'

/** The base of everything that is shown: an engine node with events, touches and children built from a layout. */
export class NxNode<L extends Layout = Layout<LayoutNodes>> extends EngineNode {
  touchEnabled = true
  /** Offset and growth of the area that takes touches. */
  touchMargin: Rect = { x: 0, y: 0, width: 0, height: 0 }
  /** Stands while a picture is loading for this widget; the loader's mark. */
  loadPending = false
  private userData: number | undefined
  private layoutChildren: Map<string, NxNode> | undefined
  private events: EventDispatcher | undefined
  private kept: { dispose(): void }[] | undefined

  constructor(layoutName?: L['name'], view?: Picture) {
    super(view)
    if (layoutName) this.layoutChildren = app.layoutBuilder.build(layoutName, this)
  }

  /** A widget of the layout, wherever in it. */
  getChildByName<K extends string & keyof L['nodes']>(name: K): WidgetOf<L['nodes'][K]> {
    const child = this.layoutChildren?.get(name)
    if (!child) throw new Error(`${this.constructor.name} has no child "${name}"`)
    return child as WidgetOf<L['nodes'][K]>
  }

  /** One free value, such as a row's index. */
  setUserData(data: number | undefined) {
    this.userData = data
  }
  getUserData() {
    return this.userData
  }

  // Events of this object

  addEventListener(id: number, handler: EventHandler, target: object) {
    this.events ??= new EventDispatcher()
    this.events.addEventListener(id, handler, target)
  }
  removeEventListener(id: number, handler: EventHandler, target: object) {
    this.events?.removeEventListener(id, handler, target)
  }
  dispatchEvent(event: GameEvent) {
    this.events?.dispatchEvent(event)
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

  /** What is disposed of with this node: `private readonly label = this.keep(app.uiFactory.newNxLabel())`. */
  protected keep<P extends { dispose(): void } | undefined>(part: P) {
    this.kept ??= []
    if (part) this.kept.push(part)
    return part
  }
  /** Shows a part on this node and keeps it. */
  protected addPart<P extends NxNode>(part: P, depth = 0) {
    this.addChild(part, depth)
    return this.keep(part)
  }

  /** For good: listeners, the layout's widgets, whatever it keeps, the node itself. */
  dispose() {
    if (this.released) return
    this.events?.dispose()
    this.removeListener()
    for (const child of this.layoutChildren?.values() ?? []) child.dispose()
    this.layoutChildren = undefined
    const { kept = [] } = this
    this.kept = undefined
    for (const part of kept.reverse()) part.dispose()
    this.release()
  }

  /** As new, for widgets that are used again. */
  resetForReuse() {
    this.removeFromParent()
    this.removeListener()
    this.events?.dispose()
    this.events = undefined
    for (const child of [...this.children]) child.removeFromParent()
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
}
