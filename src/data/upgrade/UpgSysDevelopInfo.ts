import { gameData } from '../../core/app'
import type { DevelopInfoAnswer, SystemSkill } from '../../net/upgrade/upgradeMessages'
import type { SheathTemplateInfo } from '../tables/SheathTemplateInfo'
import { UpgSysBaseInfo } from './UpgSysBaseInfo'

/** The common part of cloak and sword sheath: a single level that rises as the player feeds them items. */
export abstract class UpgSysDevelopInfo extends UpgSysBaseInfo {
  /** In the order of the window. */
  abstract readonly useItemTempIdList: readonly number[]
  /** Starts at 1. A stage has a hundred levels, a segment has ten. −1 while it is unknown. */
  abstract level: number
  /** Experience towards the next level. */
  exp = 0
  fightPower = 0
  skillIdList: readonly SystemSkill[] = []
  /** Level and experience before the last message. Progress bars start moving from there. */
  oldExpData: readonly [level: number, exp: number] | undefined

  /** The row of the next level, or `undefined` at the highest level. */
  abstract get nextLevelInfo(): SheathTemplateInfo | undefined

  update({ level, exp, fightPower, skillIdList }: DevelopInfoAnswer) {
    this.feeding.answered()
    this.oldExpData = [this.level, this.exp]
    Object.assign(this, { isActive: true, level, exp, fightPower, skillIdList })
    this.announce(gameData.eventTypes.ugpSys_Info_update, this.type)
  }
}
