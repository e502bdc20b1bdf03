import { parseArgs } from 'node:util'
import { dayAt, weekDayAt } from '../realm/daily/days'
import type { RealmOptions } from '../realm/Realm'
import { MS, SECONDS } from '../src/core/utils/times'
import { REST_OF_ZONE, TIME_ZONE } from '../src/core/utils/timeZone'

const options = {
  watch: { type: 'boolean' },
  hostile: { type: 'boolean' },
  grown: { type: 'boolean' },
  operator: { type: 'boolean' },
  day: { type: 'string' },
  weekday: { type: 'string' },
  time: { type: 'string' },
} as const

export const LAST_PORT = 0xffff

/** Reads the options of `npm start -- --day 4 --weekday 5 --time 19:55`. Throws if one is invalid. */
export function readStartOptions(args: string[], clock = Date.now) {
  const now = () => clock() + REST_OF_ZONE
  const {
    watch = false,
    hostile = false,
    grown = false,
    operator = false,
    day = '1',
    weekday,
    time,
  } = parseArgs({ args, options }).values
  const ahead = secondsUntil(now() / MS.second, weekday, time) * MS.second
  const realm: RealmOptions = {
    day: readNumber('day', day, /^[1-9]\d{0,3}$/),
    now: () => now() + ahead,
    isGrown: grown,
    hasOperatorLogin: operator,
  }
  if (hostile) realm.hostileSeed = now()
  return { isWatched: watch, realm }
}

/** Reads the environment variable `PORT`. Throws if it is invalid. */
export function readPort(text = '') {
  const port = Number(text || 8080)
  if (!Number.isInteger(port) || port < 0 || port > LAST_PORT)
    throw new RangeError(`PORT must be a number up to ${LAST_PORT}, not "${text}"`)
  return port
}

/** Returns the seconds until the next matching time. Options that are left out do not matter. */
function secondsUntil(now: number, weekday?: string, time?: string) {
  const wanted = weekday && readNumber('weekday', weekday, /^[1-7]$/)
  let moment = now
  if (time) {
    const [hours = 0, minutes = 0] = read('time', time, /^(?:[01]?\d|2[0-3]):[0-5]\d$/)
      .split(':')
      .map(Number)
    moment = dayAt(now) * SECONDS.day - TIME_ZONE * SECONDS.hour + hours * SECONDS.hour + minutes * SECONDS.minute
  }
  while (moment < now || (wanted && weekDayAt(moment) !== wanted)) moment += SECONDS.day
  return moment - now
}

const readNumber = (option: string, value: string, form: RegExp) => Number(read(option, value, form))
function read(option: string, value: string, form: RegExp) {
  if (!form.test(value)) throw new RangeError(`--${option} cannot be "${value}"`)
  return value
}
