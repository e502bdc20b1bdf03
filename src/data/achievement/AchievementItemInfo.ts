import { gameData } from '../../core/app'
import { AchievementState, SKILL_QUEST } from '../tables/AchieveTemplateInfo'

/** An achievement that the own player has reached. */
export class AchievementItemInfo {
  /** `undefined` if the table has no such achievement. */
  readonly template

  constructor(
    readonly id: number,
    /** One of `AchievementState`. */
    public flag: number,
  ) {
    this.template = gameData.templates.achieveTemplateList.getInfo(id)
  }

  get isQuest() {
    return this.template !== undefined && this.template.bigtype >= SKILL_QUEST
  }
  /** Whether the player can claim it. Quest steps do not count. */
  get isWaiting() {
    return this.flag === AchievementState.claimable && this.template !== undefined && !this.isQuest
  }
}
