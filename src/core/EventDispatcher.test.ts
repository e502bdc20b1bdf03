import { expect, expectTypeOf, test, vi } from 'vitest'
import { dataOf } from '../../test/events'
import { takeFaults } from '../../test/tripwires'
import type { AppContext } from '../app/AppContext'
import { EVENTTYPE, type EventId } from '../data/types/EventType'
import { setApp } from './app'
import { EventDispatcher } from './EventDispatcher'
import { FrameTicker } from './FrameTicker'
import type { GameEvent } from './GameEvent'
import { clearReports } from './log'

const MOVED = 1 as EventId
const RESTED = 2 as EventId

test('calls the newest listener first, even when others throw, are added or are removed meanwhile', () => {
  clearReports()
  const ticker = new FrameTicker()
  setApp({ ticker } as AppContext)
  const dispatcher = new EventDispatcher()
  const calls: unknown[] = []
  const listen = (name: string, then = () => {}) => {
    const handler = ({ data }: GameEvent) => {
      calls.push(`${name} ${data}`)
      then()
    }
    dispatcher.addEventListener(MOVED, handler, calls)
    return () => dispatcher.removeEventListener(MOVED, handler, calls)
  }
  const leave = listen('a')
  listen('b')
  listen('c', () => {
    leave()
    listen('late')
    throw new Error('own fault')
  })
  dispatcher.announce(MOVED, 1)
  expect(calls.splice(0)).toEqual(['c 1', 'b 1'])
  expect(takeFaults()).toEqual([expect.stringContaining('own fault')])

  dispatcher.announce(RESTED, 2)
  dispatcher.dispose()
  dispatcher.announce(MOVED, 3)
  expect(calls).toEqual([])
})

test('passes the data of the event to its listeners, with the right type', () => {
  const { common_taskFinished, common_bagItemsChange } = EVENTTYPE
  const dispatcher = new EventDispatcher()
  const tasks = dataOf(dispatcher, common_taskFinished)
  dispatcher.announce(common_taskFinished, 7)
  expect(tasks).toEqual([7])
  expectTypeOf(tasks).toEqualTypeOf<number[]>()
  expectTypeOf(dataOf(dispatcher, common_bagItemsChange)).toEqualTypeOf<undefined[]>()
})

test('removing a listener keeps other objects with the same handler', () => {
  setApp(undefined as unknown as AppContext)
  const dispatcher = new EventDispatcher()
  const targets = ['a', 'b', 'c'].map((name) => ({ name }))
  const calls: string[] = []
  function handler(this: { name: string }) {
    calls.push(this.name)
  }
  for (const target of targets) dispatcher.addEventListener(MOVED, handler, target)
  dispatcher.removeEventListener(MOVED, handler, targets[1] as object)
  dispatcher.announce(MOVED)
  expect(calls).toEqual(['c', 'a'])
})

test('a listener that is removed and added again is called once', () => {
  setApp(undefined as unknown as AppContext)
  const dispatcher = new EventDispatcher()
  const handler = vi.fn()
  const target = {}
  dispatcher.addEventListener(MOVED, handler, target)
  dispatcher.removeEventListener(MOVED, handler, target)
  dispatcher.announce(MOVED)
  expect(handler).not.toHaveBeenCalled()
  for (let i = 0; i < 2; i++) dispatcher.addEventListener(MOVED, handler, target)
  dispatcher.announce(MOVED)
  expect(handler).toHaveBeenCalledOnce()
})
