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

  // Part of the agreed interface, not called yet

  getCount() {
    return this.smallTypeList.length
  }
  /** Returns how many awards were claimed, without counting the first achievement. */
  getDoCount() {
    return this.smallTypeList.slice(1).filter(({ flag }) => flag === AchievementState.claimed).length
  }

  /** Returns the index of the first award to claim, counted without the first achievement, or 0 if there is none. */
  getDefaultIndex() {
    const index = this.smallTypeList.slice(1).findIndex(({ flag }) => flag === AchievementState.claimable)
    return Math.max(0, index)
  }

  /** Sorts the list in place: awards to claim first, claimed ones last. */
  sortSmallTypeList() {
    return this.smallTypeList.sort((a, b) => b.flag - a.flag || a.id - b.id)
  }
}
