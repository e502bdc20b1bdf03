import { platform } from '../Platform'
import type { EngineNode, Point } from './EngineNode'

/** What a node does with fingers. Points are the window's, y up. */
export interface TouchListener {
  /** True takes the touch: all its later steps come here, also from outside the node. */
  began(x: number, y: number): boolean
  moved?(x: number, y: number): void
  ended?(x: number, y: number): void
  cancelled?(): void
  /** Whether one of the node's own points belongs to it; without this, its content size decides. */
  contains?(x: number, y: number): boolean
  /** False: whatever lies below may take the touch too. */
  swallow?: boolean
  /** Hit wherever the finger is. While it holds one, others go to what lies below. */
  everywhere?: boolean
  /** Also gets the touches that something inside its node has swallowed: a list scrolls from its buttons as well. */
  overhears?: boolean
  /** From when this is true on, the finger is this listener's alone; the others are told that it is cancelled. */
  claims?: boolean
  /** Drags by itself, so nothing around it may claim the finger. */
  drags?: boolean
}

interface Tap {
  /** What it was on: a panel, or whatever else lies in a layer of the screen. */
  part: EngineNode | undefined
  x: number
  y: number
  /** When it ended. */
  time: number
}

/** Milliseconds and points within which two taps are one double tap. */
const DOUBLE_TAP = { time: 300, reach: 30 }

/** Sends every finger to the front-most listeners that take it. A listener holds one finger at a time. */
export class TouchDispatcher {
  private readonly fingers = new Map<number, TouchListener[]>()
  private readonly busy = new Set<TouchListener>()
  /** What each finger is on. */
  private readonly parts = new Map<number, EngineNode | undefined>()
  private lastTap: Tap | undefined

  constructor(private readonly root: EngineNode) {}

  began(finger: number, x: number, y: number) {
    this.cancelled(finger)
    const part = this.partWith(nodeAt(this.root, x, y))
    if (this.comesTooLate(part, x, y)) return
    const taken: TouchListener[] = []
    this.fingers.set(finger, taken)
    this.parts.set(finger, part)
    this.offer(this.root, x, y, x, y, taken)
    this.settle(finger)
  }
  moved(finger: number, x: number, y: number) {
    for (const listener of [...(this.fingers.get(finger) ?? [])]) listener.moved?.(x, y)
    this.settle(finger)
  }
  ended(finger: number, x: number, y: number) {
    if (!this.fingers.has(finger)) return
    this.lastTap = { part: this.parts.get(finger), x, y, time: platform.clock.elapsed() }
    for (const listener of this.letGo(finger)) listener.ended?.(x, y)
  }
  cancelled(finger: number) {
    for (const listener of this.letGo(finger)) listener.cancelled?.()
  }

  /** Taps that follow one another are all meant for what the first was on, not for what it has opened or laid bare. */
  private comesTooLate(part: EngineNode | undefined, x: number, y: number) {
    const { lastTap: tap } = this
    const now = platform.clock.elapsed()
    if (!tap || now - tap.time > DOUBLE_TAP.time || tap.part === part) return false
    const isNear = Math.hypot(x - tap.x, y - tap.y) <= DOUBLE_TAP.reach
    if (isNear) tap.time = now
    return isNear
  }
  private partWith(node: EngineNode | undefined): EngineNode | undefined {
    const parent = node?.getParent()
    return !parent || parent.getParent() === this.root ? node : this.partWith(parent)
  }

  /** Leaves the finger to the listener that claims it. */
  private settle(finger: number) {
    const taken = this.fingers.get(finger) ?? []
    const owner = taken.find((listener) => listener.claims)
    if (!owner || taken.length === 1) return
    this.fingers.set(finger, [owner])
    for (const listener of taken) {
      if (listener === owner) continue
      this.busy.delete(listener)
      listener.cancelled?.()
    }
  }

  private letGo(finger: number) {
    const taken = this.fingers.get(finger) ?? []
    this.fingers.delete(finger)
    this.parts.delete(finger)
    for (const listener of taken) this.busy.delete(listener)
    return taken
  }

  private give(touch: TouchListener, x: number, y: number, taken: TouchListener[]) {
    if (this.busy.has(touch) || !touch.began(x, y)) return false
    taken.push(touch)
    this.busy.add(touch)
    return true
  }

  /** Front to back; (px, py) is the finger in the parent's points. Gives the node that swallows the touch. */
  private offer(
    node: EngineNode,
    px: number,
    py: number,
    x: number,
    y: number,
    taken: TouchListener[],
  ): EngineNode | undefined {
    if (!node.visible || !node.scaleX || !node.scaleY) return undefined
    const { touch } = node
    const own = node.fromParent(px, py)
    if (!showsAt(node, own)) return undefined
    const children = node.drawnChildren
    let next = children.length - 1
    let swallowed: EngineNode | undefined
    for (let child = children[next]; child && child.z >= 0 && !swallowed; child = children[--next]) {
      swallowed = this.offer(child, own.x, own.y, x, y, taken)
    }
    const offered = !swallowed || (touch?.overhears && !taken.some((listener) => listener.drags))
    if (touch && offered && isHit(node, touch, own.x, own.y)) {
      // A second finger is nobody else's either: nothing shows through what the first one holds.
      const isHeld = this.busy.has(touch) && !touch.everywhere
      if ((isHeld || this.give(touch, x, y, taken)) && touch.swallow !== false) return swallowed ?? node
    }
    for (let child = children[next]; child && !swallowed; child = children[--next]) {
      swallowed = this.offer(child, own.x, own.y, x, y, taken)
    }
    return swallowed
  }
}

/** The node whose a finger at a point of the parent would be, or at a window point for a root. */
export function nodeAt(node: EngineNode, px: number, py: number): EngineNode | undefined {
  if (!node.visible || !node.scaleX || !node.scaleY) return undefined
  const { touch } = node
  const own = node.fromParent(px, py)
  if (!showsAt(node, own)) return undefined
  const { x, y } = own
  const children = node.drawnChildren.reverse()
  const firstOf = (isInFront: boolean) => {
    for (const child of children) {
      const touched = child.z >= 0 === isInFront ? nodeAt(child, x, y) : undefined
      if (touched) return touched
    }
    return undefined
  }
  const isOwn = touch && touch.swallow !== false && isHit(node, touch, x, y)
  return firstOf(true) ?? (isOwn ? node : firstOf(false))
}

/** Whether the node, or something that holds it, shows nothing at a window point. */
export function isClippedAt(node: EngineNode | undefined, x: number, y: number): boolean {
  return !!node && (!showsAt(node, node.toLocal(x, y)) || isClippedAt(node.getParent(), x, y))
}
const showsAt = ({ clip }: EngineNode, { x, y }: Point) =>
  !clip || inside(x - clip.x, y - clip.y, clip.width, clip.height)

const isHit = (node: EngineNode, touch: TouchListener, x: number, y: number) =>
  touch.everywhere || (touch.contains?.(x, y) ?? inside(x, y, node.width, node.height))

export const inside = (x: number, y: number, width: number, height: number) =>
  x >= 0 && y >= 0 && x < width && y < height
