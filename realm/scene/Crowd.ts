import type { Point } from '../../src/platform/engine/EngineNode'
import type { Player } from '../Player'
import { Regions } from './Regions'

/** A role whose player sees what happens around it. */
export interface Watcher extends Readonly<Point> {
  readonly player: Player | undefined
}

/** Encodes the messages about objects of one kind that appear or disappear. */
export interface Encoder<T> {
  show(objects: readonly T[]): Uint8Array[]
  hide(objects: readonly T[]): Uint8Array[]
}

/** The most objects in a message, so that it never becomes too long. */
const PORTION = 40

/** All objects of one kind on a map. Players are told about those that they can see. */
export class Crowd<T extends Point> {
  private readonly objects = new Regions<T>()

  constructor(
    private readonly watchers: Regions<Watcher>,
    private readonly encoder: Encoder<T>,
  ) {}

  has(object: T) {
    return this.objects.has(object)
  }
  [Symbol.iterator]() {
    return this.objects[Symbol.iterator]()
  }
  /** Returns the objects that are visible from a place. */
  near(place: Readonly<Point>) {
    return this.objects.near(place)
  }
  isSeen(object: T) {
    return this.watchers.near(object).length > 0
  }
  /** Returns the objects that any player can see. */
  seen() {
    return this.objects.nearAny(this.watchers)
  }

  add(object: T) {
    this.objects.put(object)
    this.show(this.watchers.near(object), [object])
  }
  /** Shows the object to others again, after a change that has no message of its own. */
  showAgain(object: T) {
    const others = this.watchers.near(object).filter((watcher) => !Object.is(watcher, object))
    this.show(others, [object])
  }
  /** Returns whether the object was on the map. */
  remove(object: T) {
    if (!this.objects.delete(object)) return false
    this.hide(this.watchers.near(object), [object])
    return true
  }
  /** Shows or hides the object for players whose view has changed. The others already know where it is going. */
  move(object: T, { x, y }: Readonly<Point>) {
    const before = { x: object.x, y: object.y }
    object.x = x
    object.y = y
    if (!this.objects.put(object)) return
    const others = (watcher: Watcher) => !Object.is(watcher, object)
    this.show(this.watchers.near(object, before).filter(others), [object])
    this.hide(this.watchers.near(before, object).filter(others), [object])
  }

  /** Shows a watcher the new objects after a move, or all visible objects without `before`. */
  look(watcher: Watcher, before?: Readonly<Point>) {
    const others = this.objects.near(watcher, before).filter((object) => !Object.is(object, watcher))
    this.show([watcher], others)
  }
  /** Hides the objects that the watcher can no longer see. */
  forget(watcher: Watcher, before: Readonly<Point>) {
    this.hide([watcher], this.objects.near(before, watcher))
  }

  /** Tells these players about objects. */
  show(watchers: readonly Watcher[], objects: readonly T[]) {
    send(watchers, objects, this.encoder.show)
  }
  private hide(watchers: readonly Watcher[], objects: readonly T[]) {
    send(watchers, objects, this.encoder.hide)
  }
}

/** Encodes the messages only once, however many players receive them. */
function send<T>(watchers: readonly Watcher[], objects: readonly T[], encode: (objects: readonly T[]) => Uint8Array[]) {
  if (!watchers.length) return
  for (let i = 0; i < objects.length; i += PORTION) {
    const frames = encode(objects.slice(i, i + PORTION))
    for (const { player } of watchers) for (const frame of frames) player?.sendFrame(frame)
  }
}
