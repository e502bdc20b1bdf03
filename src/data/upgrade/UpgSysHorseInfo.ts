import { gameData } from '../../core/app'
import type { HorseInfoAnswer } from '../../net/upgrade/upgradeMessages'
import { COMMONSTATICTYPE } from '../types/CommonStaticType'
import { UpgSysBaseInfo } from './UpgSysBaseInfo'

/** The mount. */
export class UpgSysHorseInfo extends UpgSysBaseInfo {
  readonly type = COMMONSTATICTYPE.style_Horse
  stage = 0
  /** 1 to 10 within the stage. 0 = no mount. */
  level = 0
  /** Experience towards the next level. */
  experience = 0
  /** Number of pills that the mount has eaten, by item template. */
  readonly neidanList = new Map<number, number>()
  /** Index of the quick selection that was last chosen in the strengthening window. −1 = none. */
  checkBoxIdx = -1

  /** Pills that are not in the message keep their numbers. */
  update({ stage, level, experience, neidanList }: HorseInfoAnswer) {
    // Feeding pills causes the same message.
    if (stage !== this.stage || level !== this.level || experience !== this.experience) this.feeding.answered()
    const hasRisen = stage > this.stage
    const newPills = [...neidanList].filter(([id, count]) => count !== this.neidanList.get(id))
    Object.assign(this, { isActive: true, stage, level, experience })
    for (const [id, count] of newPills) this.neidanList.set(id, count)
    if (newPills.length) this.pillRequest.answered()

    const { eventTypes } = gameData
    if (hasRisen) this.announce(eventTypes.ugpSys_Info_horseUpgrade, stage)
    if (newPills.length) this.announce(eventTypes.ugpSys_Info_update_Neidan)
    this.announce(eventTypes.ugpSys_Info_update, this.type)
  }
}
