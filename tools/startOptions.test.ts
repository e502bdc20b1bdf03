import { execFileSync } from 'node:child_process'
import { expect, it } from 'vitest'
import { REST_OF_ZONE, TIME_ZONE } from '../src/core/utils/timeZone'
import { readPort, readStartOptions } from './startOptions'

/** A Saturday at noon, in the time zone of this machine. */
const now = () => Date.UTC(2026, 2, 7, 12 - TIME_ZONE) - REST_OF_ZONE
const startOf = (...args: string[]) => {
  const { realm } = readStartOptions(args, now)
  const time = new Date((realm.now?.() ?? 0) + TIME_ZONE * 3_600_000)
  return time.toISOString().slice(0, 16)
}

it.each([
  [[], '2026-03-07T12:00'],
  [['--time', '19:55'], '2026-03-07T19:55'],
  [['--time', '9:05'], '2026-03-08T09:05'],
  [['--weekday', '6', '--time', '11:00'], '2026-03-14T11:00'],
  [['--weekday', '5'], '2026-03-13T12:00'],
])('%j sets the clock to the next matching time', (args, start) => {
  expect(startOf(...args)).toBe(start)
})

it('the clock shows the time of this machine, also in zones with half hours', () => {
  const printHour = `
    import { TIME_ZONE } from './src/core/utils/timeZone.ts'
    import { readStartOptions } from './tools/startOptions.ts'
    console.log(readStartOptions([], () => 0).realm.now() / 3_600_000 + TIME_ZONE)`
  const env = { ...process.env, TZ: 'Asia/Kolkata' }
  const options = ['--import', 'tsx', '--input-type=module', '--eval', printHour]
  expect(execFileSync(process.execPath, options, { env, encoding: 'utf8' })).toBe('5.5\n')
})

it.each([[['--time', '24:00']], [['--weekday', '0']], [['--day', 'x']], [['--dya', '2']]])('rejects %j', (args) => {
  expect(() => readStartOptions(args)).toThrow(args[0])
})

it('takes the port from the environment', () => {
  expect([undefined, '', '9090'].map(readPort)).toEqual([8080, 8080, 9090])
  for (const port of ['abc', '80000', '-1']) expect(() => readPort(port)).toThrow(port)
})
