import type { AchieveTemplateInfo } from './AchieveTemplateInfo'

/** A group of achievements within a tab. */
export class SmallType {
  readonly smallTypeList: AchieveTemplateInfo[] = []

  constructor(
    readonly smalltype: number,
    readonly name: string,
  ) {}

  getCount() {
    return this.smallTypeList.length
  }
  getList() {
    return this.smallTypeList
  }
  getItem(id: number) {
    return this.smallTypeList.find((achievement) => achievement.id === id)
  }

  // Both leave out the first of the list.

  /** How many awards were taken. */
  getDoCount() {
    return this.smallTypeList.slice(1).filter(({ flag }) => flag === 0).length
  }
  /** Where the first award waits. */
  getDefaultIndex() {
    return Math.max(
      0,
      this.smallTypeList.slice(1).findIndex(({ flag }) => flag === 2),
    )
  }

  /** Waiting awards first, taken ones last; the list stays so. */
  sortSmallTypeList() {
    return this.smallTypeList.sort((a, b) => b.flag - a.flag || a.id - b.id)
  }
}
