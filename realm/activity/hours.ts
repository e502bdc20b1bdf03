import { SECONDS } from '../../src/core/utils/times'
import { activityIn } from '../../src/data/activity/activityIn'
import { secondsOfDay } from '../daily/days'
import type { Realm } from '../Realm'
import { isOn } from './schedule'

/** Returns `undefined` for dungeons that are not on the schedule. They are always open. */
function timesOf({ templates }: Realm, copyId: number) {
  return templates.activityTimeTemplateList.getInfo(activityIn[copyId] ?? 0)
}
export function isOpenNow(realm: Realm, copyId: number) {
  const times = timesOf(realm, copyId)
  return !times || isOn(realm, times.activityType)
}
/** Seconds until it closes. */
export function timeLeft(realm: Realm, copyId: number) {
  const times = timesOf(realm, copyId)
  return Math.max(0, (times?.endTime ?? SECONDS.day) - secondsOfDay(realm))
}
