import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { findIn } from '../../core/utils/lists'
import { SortedMap } from '../../core/utils/SortedMap'
import { SkillItemInfo } from './SkillItemInfo'

/** A skill as the server sends it. */
interface SkillUpdate {
  id: number
  /** `undefined` if the player does not have the skill. */
  state: { lastUseTime: number; level: number } | undefined
}

interface Scope {
  /** If false, ignores that a dungeon may replace the skills. Default: true. */
  checkState?: boolean
}

/** The own player's skills. */
export class SkillInfo extends EventDispatcher {
  /** The player uses the learned skills. */
  readonly CAREER_STATE = 1
  /** The player uses the skills of the dungeon. */
  readonly COPY_STATE = 2
  skillState: number = this.CAREER_STATE
  // By id
  /** Learned skills. */
  readonly skillMap = new SortedMap<SkillItemInfo>()
  readonly copySkillList = new SortedMap<SkillItemInfo>()

  updateSkills(skills: readonly SkillUpdate[]) {
    for (const { id, state } of skills) {
      if (state) this.updateSkill(id, state)
      else this.removeSkill(id)
    }
    this.announce(gameData.eventTypes.playerInfo_skillListUpdate)
  }
  private updateSkill(id: number, { level, lastUseTime }: NonNullable<SkillUpdate['state']>) {
    const { playerInfo_skillAdd, playerInfo_skillUpdate } = gameData.eventTypes
    const known = this.skillMap.get(id)
    const skill = known ?? new SkillItemInfo()
    skill.setTemplateId(id)
    skill.level = level
    skill.setLastUseTime(lastUseTime)
    this.skillMap.set(id, skill)
    this.announce(known ? playerInfo_skillUpdate : playerInfo_skillAdd, skill)
  }
  private removeSkill(id: number) {
    const skill = this.skillMap.get(id)
    this.skillMap.delete(id)
    if (skill) this.announce(gameData.eventTypes.playerInfo_skillRemove, skill)
  }

  getSkill(id: number, { checkState = true }: Scope = {}) {
    return (checkState && this.skillState === this.COPY_STATE ? this.copySkillList : this.skillMap).get(id)
  }
  /** Returns the ids of all skills on the skill pad, including those that are not learned yet. */
  getSkillByState({ checkState = true }: Scope = {}) {
    const { skillTemplateList } = gameData.templates
    if (!checkState || this.skillState !== this.COPY_STATE)
      return skillTemplateList.getSkillListByCareer(gameData.selfPlayerInfo.career)
    return skillTemplateList.getCopySkillList(gameData.copyInfo.copyId) ?? []
  }
  getOneAssistSkill() {
    return findIn(this.skillMap.values(), ({ template }) => !!template?.isAssistSkill())
  }

  /** Returns the normal attack only if nothing else is ready. */
  getAutoCastSkill() {
    let normalAttack: SkillItemInfo | undefined
    for (const skill of this.skillMap.values()) {
      if (!skill.canAutoUse()) continue
      if (!skill.template?.isComboAttack) return skill
      normalAttack = skill
    }
    return normalAttack
  }
  getDefaultSkill() {
    const id = gameData.templates.skillTemplateList.getDefaultSkillId(gameData.selfPlayerInfo.career)
    const skill = id === undefined ? undefined : this.skillMap.get(id)
    return skill?.canUse() ? skill : undefined
  }

  resetData() {
    this.resetTo(new SkillInfo())
  }

  // Part of the agreed interface, not called yet

  setSkillState(state: number) {
    if (state === this.skillState) return
    this.skillState = state
    if (state === this.COPY_STATE) this.initCopyData()
    this.announce(gameData.eventTypes.playerInfo_skillListchange)
  }
  private initCopyData() {
    for (const id of this.getSkillByState()) {
      if (this.copySkillList.has(id)) continue
      const skill = new SkillItemInfo()
      skill.setTemplateId(id)
      skill.level = 1
      this.copySkillList.set(id, skill)
    }
  }
}
