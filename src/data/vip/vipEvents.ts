import type { ItemInfo } from '../items/ItemInfo'

declare module '../types/EventType' {
  interface EventData {
    vip_InfoUpdate: undefined

    // The trial

    vip_experienceStart: undefined
    /** Remaining seconds, from the server. */
    vip_experienceUpdate: number
    /** Remaining seconds, announced every second. */
    vip_experienceTimeUpdate: number
    vip_experienceTimeEnd: 0
    showVipExperiencePanel: undefined

    // Treasure hunts

    qmxb_updateInfo: undefined
    /** `kind` is one of `HUNTTYPE`. */
    qmxb_awardInfoUpdate: readonly [items: readonly ItemInfo[], size: number, kind: number]
    /** Indexes of the records that were removed. */
    qmxb_recordUpdate: readonly number[]
    jpxb_selfRecord: undefined
  }
}
