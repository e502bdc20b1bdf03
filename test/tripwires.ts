import { beforeEach, expect, onTestFinished, vi } from 'vitest'
import { app } from '../src/core/app'
import { EventDispatcher, type EventListenerRecord } from '../src/core/EventDispatcher'
import { EngineNode } from '../src/platform/engine/EngineNode'

/** Reported in this test: errors of our own, which something caught so that the client goes on. */
const faults: string[] = []

/** The faults so far, of a test that makes some on purpose; all others fail with the first. */
export const takeFaults = () => faults.splice(0)

/** Wherever somebody listened in this test. */
const dispatchers = new Set<EventDispatcher>()

/**
 * Fails a test in which our own code has thrown, or in which a node that is gone still listens or runs on each frame:
 * at its very end, when all else of it has ended.
 */
export function setTripwires() {
  beforeEach(() => {
    const errors = vi.spyOn(console, 'error').mockImplementation((...parts) => faults.push(parts.join(' ')))
    const { addEventListener } = EventDispatcher.prototype
    EventDispatcher.prototype.addEventListener = function (...how) {
      dispatchers.add(this)
      addEventListener.apply(this, how)
    }
    onTestFinished(() => {
      errors.mockRestore()
      EventDispatcher.prototype.addEventListener = addEventListener
      const [thrown, left] = [takeFaults(), takeLeftovers()]
      expect(thrown, 'faults of our own').toEqual([])
      expect(left, 'listeners of nodes that are gone').toEqual([])
    })
  })
}

/** Listeners of nodes that are gone, of all that were added since the last time. */
export function takeLeftovers() {
  const records = [...dispatchers].flatMap((dispatcher) => [...dispatcher.records()])
  dispatchers.clear()
  for (const list of ['logic', 'render']) {
    records.push(...(Reflect.get(Reflect.get(app?.ticker ?? {}, list) ?? {}, 'records') ?? []))
  }
  return records.filter(({ live, target }) => live && isGone(target)).map(nameOf)
}
function isGone(target: object) {
  const waiting: WeakSet<object> | undefined = Reflect.get(app?.displayPool ?? {}, 'waiting')
  return target instanceof EngineNode && (target.released || waiting?.has(target))
}
const nameOf = ({ target, handler }: EventListenerRecord<{ name: string }>) =>
  `${target.constructor.name}.${handler.name}`
