import { COPYTYPE } from '../types/CopyType'
import { TIMINGACTIVITYTPYE } from '../types/TimingActivityType'

const { WAR_JIANGE, WAR_SPORT, CLUB_LEAGUE, CLUB_ZHENGBA, CLUB_QUESTION } = TIMINGACTIVITYTPYE

/** The scheduled activity that takes place in a dungeon or battle, by its id. */
export const activityIn: Readonly<Record<number, number>> = {
  [COPYTYPE.WARJIANGE_ID]: WAR_JIANGE,
  [COPYTYPE.WARSPORTS_ID]: WAR_SPORT,
  [COPYTYPE.WAR_CLUB_LEAGUR]: CLUB_LEAGUE,
  [COPYTYPE.CLUB_ZHENGBA]: CLUB_ZHENGBA,
  [COPYTYPE.COPY_CLUBQUESTION]: CLUB_QUESTION,
}
