import { beforeEach, expect, onTestFinished, vi } from 'vitest'
import { app } from '../src/core/app'
import { EventDispatcher, type EventListenerRecord } from '../src/core/EventDispatcher'
import { EngineNode } from '../src/platform/engine/EngineNode'

/** Errors of our own code in this test, including those that the client catches. */
const faults: string[] = []

/**
 * Returns the errors so far and clears them, for tests that cause some on purpose. All other tests fail if there are
 * any.
 */
export const takeFaults = () => faults.splice(0)

/** All dispatchers that were given listeners in this test. */
const dispatchers = new Set<EventDispatcher>()

/**
 * Fails a test if our own code reports an error, or if a released node still has listeners or frame callbacks when
 * everything else in the test has ended.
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
      const thrown = takeFaults()
      const left = takeLeftovers()
      expect(thrown, 'faults of our own').toEqual([])
      expect(left, 'listeners of nodes that are gone').toEqual([])
    })
  })
}

/** Returns the listeners of released nodes, out of all that were added since the last call. */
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
