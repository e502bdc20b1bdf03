import type { ItemInfo } from '../items/ItemInfo'

declare module '../types/EventType' {
  interface EventData {
    vip_InfoUpdate: undefined

    // The trial

    vip_experienceStart: undefined
    /** Seconds left, as the server says. */
    vip_experienceUpdate: number
    /** Seconds left, told every second. */
    vip_experienceTimeUpdate: number
    vip_experienceTimeEnd: 0
    showVipExperiencePanel: undefined

    // Treasure hunts

    qmxb_updateInfo: undefined
    /** The kind is one of `HUNTTYPE`. */
    qmxb_awardInfoUpdate: readonly [items: readonly ItemInfo[], size: number, kind: number]
    /** The records that have made room for new ones. */
    qmxb_recordUpdate: readonly number[]
    jpxb_selfRecord: undefined
  }
}
