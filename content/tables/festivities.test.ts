import { execFileSync } from 'node:child_process'
import { expect, it } from 'vitest'

it('holidays begin at midnight on the practice server, whatever zone and season it starts in', () => {
  const printHours = `
    import { openActivities } from './content/tables/festivities.ts'
    import { secondsOfDay } from './realm/daily/days.ts'
    const holidays = openActivities.filter(({ startTime }) => startTime)
    console.log(...new Set(holidays.map(({ startTime }) => secondsOfDay({ seconds: startTime }) / 3600)))`
  // This zone has half hours and summer time.
  const env = { ...process.env, TZ: 'Australia/Adelaide' }
  const options = ['--import', 'tsx', '--input-type=module', '--eval', printHours]
  expect(execFileSync(process.execPath, options, { env, encoding: 'utf8' })).toBe('0\n')
})
