import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { Ties } from '../../core/Ties'
import { getPointDistance } from '../../core/utils/points'
import { SortedMap } from '../../core/utils/SortedMap'
import type { EventId } from '../../data/types/EventType'
import type { Point } from '../../platform/engine/EngineNode'
import type { SceneInfo } from './SceneInfo'
import type { SceneObjectInfo } from './SceneObjectInfo'

/** Further away than anything on a map. */
const FARTHEST = 1_000_000

interface ListRule {
  /** Frames between the appearance of two objects. */
  pace: number
  // Events with the object as their data
  added: EventId
  removed: EventId
}

/**
 * The objects of one kind on the map, by id. The list owns them. New objects are shown one by one, so that a crowd does
 * not appear in a single frame.
 */
export abstract class SceneObjectList<T extends SceneObjectInfo> extends EventDispatcher {
  protected readonly objects = new SortedMap<T>()
  protected readonly waiting: T[] = []
  protected readonly ties = new Ties(this)
  private frames = 0

  constructor(
    protected readonly sceneInfo: SceneInfo,
    private readonly rule: ListRule,
  ) {
    super()
    this.ties.everyFrame(this.tick)
  }

  // Adding

  /** Replaces an object with the same id. */
  protected add(info: T) {
    const id = info.getObjId()
    if (this.objects.get(id) === info) return
    this.remove(id)
    this.objects.set(id, info)
    this.waiting.push(info)
  }
  protected tick(_seconds: number, frames: number) {
    this.frames += frames
    if (this.frames < this.rule.pace) return
    this.frames = 0
    const next = this.pickNext()
    if (next >= 0) this.showWaiting(next)
  }
  /** Returns the index of the next object to show, or −1. */
  protected pickNext(): number {
    return this.waiting.length ? 0 : -1
  }
  private showWaiting(place: number) {
    const [info] = this.waiting.splice(place, 1)
    if (info) this.show(info)
  }
  protected show(info: T) {
    this.announce(this.rule.added, info)
  }
  /** Shows a waiting object at once. */
  protected showAtOnce(info: T) {
    this.showWaiting(this.waiting.indexOf(info))
  }

  // Removing

  protected remove(id: number) {
    const info = this.objects.get(id)
    if (!info) return
    this.release(info)
    this.announceRemoval(info)
    info.dispose()
  }
  /** Removes all references to the object. */
  protected release(info: T) {
    this.objects.delete(info.getObjId())
    const place = this.waiting.indexOf(info)
    if (place >= 0) this.waiting.splice(place, 1)
    this.sceneInfo.unselectTarget(info)
  }
  protected announceRemoval(info: T) {
    this.announce(this.rule.removed, info)
  }
  /**
   * Removes the objects outside these regions, because the server does not report them. Regions count from 0; `endX`
   * and `endY` are included.
   */
  removeOutsideRegions(startX: number, endX: number, startY: number, endY: number) {
    const { REGION_WIDTH, REGION_HEIGHT } = gameData
    for (const [id, { scenePos }] of this.objects) {
      const x = Math.floor(scenePos.x / REGION_WIDTH)
      const y = Math.floor(scenePos.y / REGION_HEIGHT)
      if (x < startX || x > endX || y < startY || y > endY) this.remove(id)
    }
  }

  isEmpty() {
    return this.objects.size === 0
  }

  /** Removes everything without events when the map changes, because the views are already gone. */
  clear() {
    this.disposeAll()
  }
  protected disposeAll() {
    for (const info of this.objects.values()) info.dispose()
    this.objects.clear()
    this.waiting.length = 0
  }
  teardown() {
    this.disposeAll()
    this.ties.cut()
    this.dispose()
  }

  /** Of several equally near objects, returns the first. */
  protected findNearest(from: Readonly<Point>, test: (info: T) => boolean) {
    let nearest: T | undefined
    let shortest = FARTHEST
    for (const info of this.objects.values()) {
      const distance = getPointDistance(from, info.scenePos)
      if (distance >= shortest || !test(info)) continue
      shortest = distance
      nearest = info
    }
    return nearest
  }
}
