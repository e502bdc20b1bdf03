import { gameData } from '../../core/app'
import { bool, byte, int, text, ushort } from '../../core/kinds'
import { record } from '../../core/record'
import { triggerList } from '../triggers/TriggerInfo'
import { NAMETYPE } from '../types/NameType'
import { ints, textRows, textsBy } from './textKinds'

const DAYS_OF_WEEK = 7

/** The schedule of an activity. */
export class ActivityTimeTemplateInfo extends record({
  level: ushort,
  name: text,
  // Seconds since midnight, in the server's time zone
  startTime: int,
  endTime: int,
  activityType: byte,
  /** The kind of the activity, followed by its description. */
  descriptions: textsBy('|'),
  /** Days of the week. 1 = Monday, 7 = Sunday. */
  day: ints,
  /** Rows of item and count. */
  awardItems: textRows,
  triggers: triggerList,
  iconText: text,
  /** The required guild level. −1 = none. */
  clubLevel: byte,
  showInDaily: bool,
}) {
  /** Returns "每天" or a list of days such as "一、三、日". */
  getDayNames() {
    if (this.day.length === DAYS_OF_WEEK) return '每天'
    return this.day.map((day) => (day === DAYS_OF_WEEK ? '日' : NAMETYPE.toChineseNumber(day))).join('、')
  }
  /** Returns the seconds until the activity ends today. Below 0 if it is over. */
  getRestSeconds() {
    return this.endTime - gameData.serverTime.getSecondsOfDay()
  }
}
