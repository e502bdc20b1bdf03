import { expect, it, vi } from 'vitest'
import { Evening } from './Evening'

/** `npm run endure` plays for long. */
const { HOURS, SEED = '1' } = process.env
const [days, seconds] = HOURS ? [Number(HOURS), 3600] : [2, 40]
/** By how much a client may need more at the end than at half-time, when it has seen most of the game. */
const GROWTH = 1.1

it(`nothing goes wrong while ${days} times ${seconds} seconds are played at random (seed ${SEED})`, {
  timeout: 0,
}, async () => {
  // What is damaged on its way is reported, and there is much of it.
  const silenced = [vi.spyOn(console, 'warn'), vi.spyOn(console, 'info')]
  for (const spy of silenced) spy.mockReturnValue()
  const evening = await Evening.begin(Number(SEED))
  const needs: Awaited<ReturnType<Evening['sleep']>>[] = []
  while (needs.length < days && !evening.troubles.length) {
    await evening.play(seconds)
    needs.push(await evening.sleep())
    if (HOURS) console.log(`Day ${needs.length}:`, needs.at(-1))
  }
  evening.end()
  for (const spy of silenced) spy.mockRestore()
  expect(evening.troubles).toEqual([])
  if (!HOURS) return
  const [halfTime, end] = [needs[days >> 1], needs.at(-1)]
  for (const kind of ['megabytes', 'objects', 'nodes', 'listeners'] as const) {
    expect(end?.[kind], kind).toBeLessThan((halfTime?.[kind] ?? 0) * GROWTH)
  }
})
