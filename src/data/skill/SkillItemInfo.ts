import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import type { SkillTemplateInfo } from '../tables/SkillTemplateInfo'
import { GAMESETTINGTYPE } from '../types/GameSettingType'

/** A usable skill. The remaining cooldown is calculated from its last use on each call. */
export class SkillItemInfo extends EventDispatcher {
  id = 0
  level = 0
  /** A skill without a template can be stored, but not used. */
  template: SkillTemplateInfo | undefined
  /** In milliseconds, by the server's clock, like all times here. */
  lastUseTime = 0

  setTemplateId(id: number) {
    this.id = id
    this.template = gameData.templates.skillTemplateList.getSkill(id)
  }

  setLastUseTime(time: number) {
    if (time === this.lastUseTime) return
    this.lastUseTime = time
    const remaining = this.getRemainCd()
    if (remaining) this.announce(gameData.eventTypes.playerInfo_skillUseTimeUpdate, remaining)
  }
  /** Blocks this skill for at least this long, because another one was used. */
  applyPublicCd(milliseconds: number) {
    const time = gameData.serverTime.getServerTime() - (this.template?.cd ?? 0) + milliseconds
    this.lastUseTime = Math.max(this.lastUseTime, time)
  }

  getRemainCd() {
    return Math.max(0, (this.template?.cd ?? 0) - (gameData.serverTime.getServerTime() - this.lastUseTime))
  }
  isInCd() {
    return this.getRemainCd() > 0
  }

  canUse() {
    const { template } = this
    if (!template || this.isInCd() || template.isAssistSkill()) return false
    return template.angerCost <= gameData.selfPlayerInfo.anger
  }
  /** Whether auto-fight may use the skill now. */
  canAutoUse() {
    if (!this.template) return false
    const { angerCost, autoCast } = this.template
    const isAllowed = angerCost > 0 ? gameData.settingInfo.getSetByType(GAMESETTINGTYPE.AUTOANGERSKILL) : autoCast
    return isAllowed && this.canUse()
  }
}
