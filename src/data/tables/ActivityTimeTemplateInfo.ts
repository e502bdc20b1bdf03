import { gameData } from '../../core/app'
import { bool, byte, int, text, ushort } from '../../core/kinds'
import { record } from '../../core/record'
import { triggerList } from '../triggers/TriggerInfo'
import { NAMETYPE } from '../types/NameType'
import { ints, textRows, textsBy } from './textKinds'

const DAYS_OF_WEEK = 7

/** When an activity takes place. */
export class ActivityTimeTemplateInfo extends record({
  level: ushort,
  name: text,
  // Seconds of the server's day
  startTime: int,
  endTime: int,
  activityType: byte,
  /** Its kind, then what it is about. */
  descriptions: textsBy('|'),
  /** From 1 for Monday to 7. */
  day: ints,
  /** Rows of item and count. */
  awardItems: textRows,
  triggers: triggerList,
  iconText: text,
  /** The level that the guild needs; −1 for none. */
  clubLevel: byte,
  showInDaily: bool,
}) {
  /** 一、三、日 */
  getDayNames() {
    if (this.day.length === DAYS_OF_WEEK) return '每天'
    return this.day.map((day) => (day === DAYS_OF_WEEK ? '日' : NAMETYPE.toChineseNumber(day))).join('、')
  }
  /** Below 0 when it is over for today. */
  getRestSeconds() {
    return this.endTime - gameData.serverTime.getSecondsOfDay()
  }
}
