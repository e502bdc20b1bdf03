import { SECONDS } from '../../src/core/utils/times'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import { secondsOfDay } from '../daily/days'
import type { Realm } from '../Realm'
import { isOn } from './schedule'

const { WAR_JIANGE, WAR_SPORT, CLUB_LEAGUE, CLUB_ZHENGBA, CLUB_QUESTION } = TIMINGACTIVITYTPYE

/** The scheduled activities that take place in dungeons and battles, by the id of the dungeon or battle. */
export const activityIn: Readonly<Record<number, number>> = {
  [COPYTYPE.WARJIANGE_ID]: WAR_JIANGE,
  [COPYTYPE.WARSPORTS_ID]: WAR_SPORT,
  [COPYTYPE.WAR_CLUB_LEAGUR]: CLUB_LEAGUE,
  [COPYTYPE.CLUB_ZHENGBA]: CLUB_ZHENGBA,
  [COPYTYPE.COPY_CLUBQUESTION]: CLUB_QUESTION,
}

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
