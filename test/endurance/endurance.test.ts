import { expect, it, vi } from 'vitest'
import { SECONDS } from '../../src/core/utils/times'
import { Evenings } from './Evenings'

/** `npm run endure` sets these to play for hours. */
const { HOURS, SEED = '1' } = process.env
const [count, seconds] = HOURS ? [Number(HOURS), SECONDS.hour] : [2, 40]
/**
 * By half-time, a client has seen most of the game. At the end, it may need this many times as much as on any day until
 * then.
 */
const GROWTH = 1.1

it(`survives ${count} times ${seconds} seconds of random play (seed ${SEED})`, {
  timeout: 0,
}, async () => {
  // Every damaged message is reported, and there are many.
  const silenced = [vi.spyOn(console, 'warn'), vi.spyOn(console, 'info')]
  for (const spy of silenced) spy.mockReturnValue()
  // The server measures how long its answers take, and sends news regularly. In real time, each run would differ.
  vi.useFakeTimers({ toFake: ['performance', 'setInterval'] })
  const evenings = await Evenings.begin(Number(SEED), count, seconds)
  const needs: Awaited<ReturnType<Evenings['sleep']>>[] = []
  while (needs.length < count && !evenings.troubles.length) {
    await evenings.play(seconds)
    // The spies remember every call, which would look like a leak.
    for (const spy of silenced) spy.mockClear()
    needs.push(await evenings.sleep())
    if (HOURS) console.log(`Day ${needs.length}:`, needs.at(-1))
  }
  vi.useRealTimers()
  for (const spy of silenced) spy.mockRestore()
  expect(evenings.troubles).toEqual([])
  if (!HOURS) return
  if (count > 0 && count <= 2) return console.log('Memory was not checked: that takes at least 3 hours.')
  const firstHalf = needs.slice(0, (count >> 1) + 1)
  const end = needs.at(-1)
  for (const kind of ['megabytes', 'objects', 'nodes', 'listeners'] as const) {
    expect(end?.[kind], kind).toBeLessThan(Math.max(...firstHalf.map((day) => day[kind])) * GROWTH)
  }
})
