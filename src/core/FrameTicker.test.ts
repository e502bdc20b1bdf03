import { beforeEach, expect, test, vi } from 'vitest'
import { takeFaults } from '../../test/tripwires'
import type { AppContext } from '../app/AppContext'
import { createHeadlessPlatform, type HeadlessPlatform } from '../platform/headless/createHeadlessPlatform'
import { setPlatform } from '../platform/Platform'
import { setApp } from './app'
import { FrameTicker } from './FrameTicker'
import { MS } from './utils/times'

let ticker: FrameTicker
let platform: HeadlessPlatform
const sendError = vi.fn()

beforeEach(() => {
  platform = createHeadlessPlatform()
  setPlatform(platform)
  ticker = new FrameTicker()
  setApp({ commonMessageSender: { sendError } } as unknown as AppContext)
})

function frame(milliseconds: number, late = 0) {
  platform.clock.advance(milliseconds + late)
  ticker.tick(milliseconds / MS.second)
  platform.clock.advance(-late)
}

test.each([59.94, 60, 75, 90, 120, 144, 165, 240])('runs the game at 60 frames a second on a %s Hz screen', (rate) => {
  const frames: number[] = []
  let seconds = 0
  let drawn = 0
  ticker.addFrameCallback((passed, count) => {
    frames.push(count)
    seconds += passed
  }, {})
  ticker.addRenderCallback(() => drawn++, {})
  for (let i = 0; i < rate * 10; i++) frame(1000 / rate, (i * 0.7) % 1.5)
  expect(Math.abs(frames.length - 600)).toBeLessThan(3)
  expect(Math.abs(frames.reduce((sum, count) => sum + count) - 600)).toBeLessThan(3)
  expect(seconds).toBeCloseTo(10, 1)
  expect(drawn).toBe(Math.ceil(rate * 10))
  // Almost every frame counts as exactly one, so movement does not stutter.
  if (rate < 61) expect(frames.filter((count) => count !== 1).length).toBeLessThan(2)
})

test('counts missed frames, also on very slow pages, but not after a stall', () => {
  const counts: number[] = []
  ticker.addFrameCallback((_seconds, count) => counts.push(count), {})
  for (const milliseconds of [16, 50, 100, 200, 3000, 17]) frame(milliseconds)
  expect(counts).toEqual([1, 3, 6, 7, 1, 1])
})

test('calls the newest callback first; removed ones stop at once, added ones start in the next frame', () => {
  const calls: string[] = []
  const first = () => calls.push('first')
  const second = () => calls.push('second')
  const third = () => {
    calls.push('third')
    ticker.removeFrameCallback(second, calls)
    ticker.addFrameCallback(() => calls.push('fourth'), calls)
    ticker.removeFrameCallback(third, calls)
  }
  for (const callback of [first, second, third, first]) ticker.addFrameCallback(callback, calls)
  frame(17)
  frame(17)
  expect(calls).toEqual(['third', 'first', 'fourth', 'first'])
})

test('calls render callbacks on every screen frame until they are removed', () => {
  const draw = vi.fn()
  ticker.addRenderCallback(draw, {})
  ticker.addRenderCallback(draw, ticker)
  frame(4)
  ticker.removeRenderCallback(draw, ticker)
  frame(4)
  expect(draw).toHaveBeenCalledTimes(3)
})

test('reports an error in a callback to the server and never calls that callback again', () => {
  const callback = vi.fn()
  ticker.addFrameCallback(callback, {})
  ticker.addFrameCallback(() => {
    throw new Error('own fault')
  }, {})
  frame(17)
  frame(17)
  expect(callback).toHaveBeenCalledTimes(2)
  expect(sendError).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('own fault'))
  expect(takeFaults()).toEqual([expect.stringContaining('own fault')])
})
