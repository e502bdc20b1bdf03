import { gameData } from '../../core/app'
import type { DevelopInfoAnswer, SystemSkill } from '../../net/upgrade/upgradeMessages'
import type { SheathTemplateInfo } from '../tables/SheathTemplateInfo'
import { UpgSysBaseInfo } from './UpgSysBaseInfo'

/** What the cloak and the sword sheath have in common: one level that rises with the items fed to it. */
export abstract class UpgSysDevelopInfo extends UpgSysBaseInfo {
  /** In the order in which the window offers them. */
  abstract readonly useItemTempIdList: readonly number[]
  /** From 1 on: a hundred a stage, ten a segment; −1 while it is unknown. */
  abstract level: number
  /** Towards the next level. */
  exp = 0
  fightPower = 0
  skillIdList: readonly SystemSkill[] = []
  /** Before the last message; bars move from there. */
  oldExpData: readonly [level: number, exp: number] | undefined

  /** The row of the next level; none at the top. */
  abstract get nextLevelInfo(): SheathTemplateInfo | undefined

  update({ level, exp, fightPower, skillIdList }: DevelopInfoAnswer) {
    this.feeding.answered()
    this.oldExpData = [this.level, this.exp]
    Object.assign(this, { isActive: true, level, exp, fightPower, skillIdList })
    this.announce(gameData.eventTypes.ugpSys_Info_update, this.type)
  }
}
