import { platform } from '../Platform'
import type { EngineNode, Point } from './EngineNode'

/** How a node handles touches. Coordinates are window points, with y up. */
export interface TouchListener {
  /** Return true to take the touch. All its later events then go to this listener, even outside the node. */
  began(x: number, y: number): boolean
  moved?(x: number, y: number): void
  ended?(x: number, y: number): void
  cancelled?(): void
  /**
   * Called when the mouse wheel turns over the node or its children. `way` is in points, positive when the wheel turns
   * down. Return false to leave it to an ancestor.
   */
  wheeled?(way: number): boolean
  /** Whether a point hits the node, in the node's own points. By default, its content size decides. */
  contains?(x: number, y: number): boolean
  /** If false, nodes below can take the touch too. */
  swallow?: boolean
  /** The node is hit wherever the finger is. While it holds one finger, others go to the nodes below. */
  everywhere?: boolean
  /** Also receives touches that a child has taken. This lets a list scroll when the player drags one of its buttons. */
  receivesTakenTouches?: boolean
  /** Once this is true, only this listener gets the finger. The touch is cancelled for all others. */
  claims?: boolean
  /** The node handles dragging itself, so no ancestor may claim the finger. */
  drags?: boolean
  /** If true, a double tap counts as one, because the second tap would undo the first or act on the next row. */
  ignoresSecondTap?: boolean
}

/** The place that a finger has touched. */
interface Target {
  node: EngineNode | undefined
  /** The part of the screen that contains the node: a panel, or anything else directly in a layer. */
  part: EngineNode | undefined
  /** The node's name at that time. A node that comes from a pool may be another button by now, with another name. */
  name: string | undefined
}
interface Tap extends Target {
  /** All parts that the screen had at that time. The tap may have uncovered one of them. */
  parts: readonly EngineNode[]
  x: number
  y: number
  /** When the page had reacted to it, or when the last tap on something new was ignored. */
  time: number
}

/** Milliseconds between the taps of a double tap. */
const DOUBLE_TAP_TIME = 300
/** Points between the taps of a double tap. On a phone, a thumb scatters them. */
const DOUBLE_TAP_REACH = 72
/** The same within a part of the screen, where rows of lists are only a little further apart. */
const DOUBLE_TAP_REACH_IN_PART = 50

/** Sends each touch to the frontmost listeners that take it. A listener holds one finger at a time. */
export class TouchDispatcher {
  private readonly fingers = new Map<number, TouchListener[]>()
  private readonly busy = new Set<TouchListener>()
  /** By finger. */
  private readonly targets = new Map<number, Target>()
  /** The last tap that was not ignored. */
  private lastTap: Tap | undefined

  constructor(private readonly root: EngineNode) {}

  /** `time` is when the finger touched the screen. A slow page may receive the touch much later. */
  began(finger: number, x: number, y: number, time = platform.clock.elapsed()) {
    this.cancelled(finger)
    const target = this.findTarget(x, y)
    const firstTap = this.findFirstTap(target, x, y, time)
    // A double tap must not hit what the first tap has opened or uncovered, or what has replaced the tapped button.
    if (firstTap && (firstTap.part !== target.part || this.hasReplaced(firstTap, target))) {
      // What the tap has opened is protected as long as the player keeps tapping, because he has not noticed it yet.
      if (hasOpened(firstTap, target)) firstTap.time = Math.max(firstTap.time, time)
      return
    }
    const taken: TouchListener[] = []
    this.fingers.set(finger, taken)
    this.targets.set(finger, target)
    this.offer(this.root, x, y, x, y, taken)
    this.settle(finger)
    if (firstTap && taken.some((listener) => listener.ignoresSecondTap)) this.cancelled(finger)
  }
  moved(finger: number, x: number, y: number) {
    for (const listener of [...(this.fingers.get(finger) ?? [])]) listener.moved?.(x, y)
    this.settle(finger)
  }
  ended(finger: number, x: number, y: number) {
    const target = this.targets.get(finger)
    if (!target) return
    const parts = this.root.children.flatMap(({ children }) => children)
    const taken = this.releaseFinger(finger)
    for (const listener of taken) listener.ended?.(x, y)
    // The end of a drag is no tap. The next touch may have to stop the list.
    if (taken.some(({ claims }) => claims)) return
    // Measured only now, because opening a window can take longer than a double tap.
    this.lastTap = { ...target, parts, x, y, time: platform.clock.elapsed() }
  }
  cancelled(finger: number) {
    for (const listener of this.releaseFinger(finger)) listener.cancelled?.()
  }

  /** Sends a turn of the mouse wheel to the node under the pointer and its ancestors, until one of them scrolls. */
  wheeled(x: number, y: number, way: number) {
    let node = nodeAt(this.root, x, y)
    while (node && !node.touch?.wheeled?.(way)) node = node.getParent()
  }

  private findTarget(x: number, y: number): Target {
    const node = nodeAt(this.root, x, y)
    return { node, part: this.partOf(node), name: node?.name }
  }
  /** Returns the last tap if a new one would be the second half of a double tap. */
  private findFirstTap(target: Target, x: number, y: number, time: number) {
    const { lastTap: tap } = this
    const reach = target.part === tap?.part ? DOUBLE_TAP_REACH_IN_PART : DOUBLE_TAP_REACH
    if (!tap || time - tap.time > DOUBLE_TAP_TIME || Math.hypot(x - tap.x, y - tap.y) > reach) return undefined
    // The player means another button if the tapped one is still in its place.
    const isBeside = target.node !== tap.node && nodeAt(this.root, tap.x, tap.y) === tap.node
    return isBeside && !hasOpened(tap, target) ? undefined : tap
  }
  /** Whether the target has taken the place of the tapped node. A button that was only created again is the same one. */
  private hasReplaced({ node, name }: Tap, target: Target) {
    const isGone = node !== undefined && (node.name !== name || !isIn(this.root, node))
    return isGone ? name !== target.name : isHidden(node)
  }
  private partOf(node: EngineNode | undefined): EngineNode | undefined {
    const parent = node?.getParent()
    return !parent || parent.getParent() === this.root ? node : this.partOf(parent)
  }

  /** Gives the finger to the listener that claims it, and cancels the touch for the others. */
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

  private releaseFinger(finger: number) {
    const taken = this.fingers.get(finger) ?? []
    this.fingers.delete(finger)
    this.targets.delete(finger)
    for (const listener of taken) this.busy.delete(listener)
    return taken
  }

  private give(touch: TouchListener, x: number, y: number, taken: TouchListener[]) {
    if (this.busy.has(touch) || !touch.began(x, y)) return false
    taken.push(touch)
    this.busy.add(touch)
    return true
  }

  /**
   * Offers a touch to the nodes from front to back. (px, py) is the finger in the parent's points. Returns the node
   * that swallows the touch.
   */
  private offer(
    node: EngineNode,
    px: number,
    py: number,
    x: number,
    y: number,
    taken: TouchListener[],
  ): EngineNode | undefined {
    if (!node.isTouchable) return undefined
    const { touch } = node
    const own = node.fromParent(px, py)
    if (!showsAt(node, own)) return undefined
    const children = node.drawnChildren
    let next = children.length - 1
    let swallowed: EngineNode | undefined
    for (let child = children[next]; child && child.z >= 0 && !swallowed; child = children[--next]) {
      swallowed = this.offer(child, own.x, own.y, x, y, taken)
    }
    const offered = !swallowed || (touch?.receivesTakenTouches && !taken.some((listener) => listener.drags))
    if (touch && offered && isHit(node, touch, own.x, own.y)) {
      // While a listener holds one finger, a second one does not reach the nodes below either.
      const isHeld = this.busy.has(touch) && !touch.everywhere
      if ((isHeld || this.give(touch, x, y, taken)) && touch.swallow !== false) return swallowed ?? node
    }
    for (let child = children[next]; child && !swallowed; child = children[--next]) {
      swallowed = this.offer(child, own.x, own.y, x, y, taken)
    }
    return swallowed
  }
}

/** The node that a finger would touch. The point is in the parent's points, or in window points for a root. */
export function nodeAt(node: EngineNode, px: number, py: number): EngineNode | undefined {
  if (!node.isTouchable) return undefined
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

/** Whether the part of the screen that contains the target was not there when the player tapped. */
const hasOpened = ({ parts }: Tap, { part }: Target) => part !== undefined && !parts.includes(part)
const isHidden = (node: EngineNode | undefined): boolean => !!node && (!node.visible || isHidden(node.getParent()))
const isIn = (root: EngineNode, node: EngineNode | undefined): boolean =>
  node === root || (node !== undefined && isIn(root, node.getParent()))

/** Whether the node or one of its ancestors is clipped at a window point. */
export function isClippedAt(node: EngineNode | undefined, x: number, y: number): boolean {
  return !!node && (!showsAt(node, node.toLocal(x, y)) || isClippedAt(node.getParent(), x, y))
}
const showsAt = ({ clip }: EngineNode, { x, y }: Point) =>
  !clip || inside(x - clip.x, y - clip.y, clip.width, clip.height)

const isHit = (node: EngineNode, touch: TouchListener, x: number, y: number) =>
  touch.everywhere || (touch.contains?.(x, y) ?? inside(x, y, node.width, node.height))

export const inside = (x: number, y: number, width: number, height: number) =>
  x >= 0 && y >= 0 && x < width && y < height
