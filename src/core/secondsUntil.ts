import { platform } from '../platform/Platform'
import { MS } from './utils/times'

/** Returns the seconds until a time of `platform.clock.elapsed()`, or 0 once it has passed. */
export function secondsUntil(end: number) {
  // Round to milliseconds, because countdowns would show 20.000000000000004 seconds as 21.
  return Math.max(0, Math.round(end - platform.clock.elapsed()) / MS.second)
}
