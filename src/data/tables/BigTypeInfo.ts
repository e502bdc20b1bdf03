import type { AchieveTemplateInfo } from './AchieveTemplateInfo'
import { SmallType } from './SmallType'

/** A tab of achievements and its groups. */
export class BigTypeInfo {
  private readonly bigTypeList: Record<number, SmallType> = {}

  constructor(readonly bigtype: number) {}

  add(achievement: AchieveTemplateInfo) {
    const { smalltype, title_name } = achievement
    this.bigTypeList[smalltype] ??= new SmallType(smalltype, title_name)
    this.bigTypeList[smalltype].smallTypeList.push(achievement)
  }

  getSmallType(smalltype: number) {
    return this.bigTypeList[smalltype]
  }
  getBigTypeList() {
    return this.bigTypeList
  }
}
