import { Texture } from 'pixi.js'
import { EventDispatcher, EventListenerRecord } from '../../src/core/EventDispatcher'
import { GridPathFinder } from '../../src/data/world/GridPathFinder'
import { EngineNode } from '../../src/platform/engine/EngineNode'

/** Not counted: tables, layouts and the grounds of maps, which are loaded once, and the records of the test. */
const leftOut = new Set(['templates', 'uiLayoutList', 'grids', 'platform'])

/** Counts the objects that can be reached from here. Frame callbacks count as listeners. */
export function census(...roots: object[]) {
  const found = new Set<unknown>(roots)
  // The set grows during the loop.
  for (const object of found) for (const part of partsOf(object)) if (typeof part === 'object' && part) found.add(part)
  const count = (type: new (...how: never[]) => unknown) => [...found].filter((object) => object instanceof type).length
  return { objects: found.size, nodes: count(EngineNode), listeners: count(EventListenerRecord) }
}

function* partsOf(object: unknown): Iterable<unknown> {
  if (object instanceof Map) for (const pair of object) yield* pair
  if (object instanceof Set) yield* object
  if (object instanceof EventDispatcher) yield* object.records()
  // They depend on where the players are at the moment.
  if (object instanceof GridPathFinder || object instanceof Texture) return
  if (ArrayBuffer.isView(object)) return
  for (const [name, part] of Object.entries(object as object)) if (!leftOut.has(name)) yield part
}
