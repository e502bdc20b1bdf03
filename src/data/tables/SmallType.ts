import { AchievementState, type AchieveTemplateInfo } from './AchieveTemplateInfo'

/** A group of achievements within a tab. */
export class SmallType {
  readonly smallTypeList: AchieveTemplateInfo[] = []

  constructor(
    readonly smalltype: number,
    readonly name: string,
  ) {}

  getList() {
    return this.smallTypeList
  }
  getItem(id: number) {
    return this.smallTypeList.find((achievement) => achievement.id === id)
  }

  // Agreed on, not used yet

  getCount() {
    return this.smallTypeList.length
  }
  /** How many awards were claimed, but for that of the first. */
  getDoCount() {
    return this.smallTypeList.slice(1).filter(({ flag }) => flag === AchievementState.claimed).length
  }

  /** The first one with an award to claim, counted after the first of the list; 0 without one. */
  getDefaultIndex() {
    const index = this.smallTypeList.slice(1).findIndex(({ flag }) => flag === AchievementState.claimable)
    return Math.max(0, index)
  }

  /** Sorts the list itself: awards to claim first, claimed ones last. */
  sortSmallTypeList() {
    return this.smallTypeList.sort((a, b) => b.flag - a.flag || a.id - b.id)
  }
}
