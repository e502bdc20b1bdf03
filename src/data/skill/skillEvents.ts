import type { SkillItemInfo } from './SkillItemInfo'

declare module '../types/EventType' {
  interface EventData {
    playerInfo_skillAdd: SkillItemInfo
    playerInfo_skillUpdate: SkillItemInfo
    playerInfo_skillRemove: SkillItemInfo
    playerInfo_skillListUpdate: undefined
    playerInfo_skillListchange: undefined
    /** Milliseconds until the skill can be used again. */
    playerInfo_skillUseTimeUpdate: number
  }
}
