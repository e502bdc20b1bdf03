import { AchieveTemplateInfo } from './AchieveTemplateInfo'
import { BigTypeInfo } from './BigTypeInfo'
import { TemplateList } from './TemplateList'

export class AchieveTemplateList extends TemplateList<typeof AchieveTemplateInfo> {
  readonly byId = new Map<number, AchieveTemplateInfo>()
  private readonly tabs: Record<number, BigTypeInfo> = {}
  private readonly groupList: AchieveTemplateInfo[][][] = []

  constructor() {
    super(AchieveTemplateInfo)
  }

  protected add(achievement: AchieveTemplateInfo) {
    this.byId.set(achievement.id, achievement)
    const { bigtype, smalltype } = achievement
    this.tabs[bigtype] ??= new BigTypeInfo(bigtype)
    this.tabs[bigtype].add(achievement)
    if (bigtype < 1 || smalltype < 1) return
    const groups = this.groupList[bigtype - 1] ?? []
    const group = groups[smalltype - 1] ?? []
    this.groupList[bigtype - 1] = groups
    groups[smalltype - 1] = group
    group.push(achievement)
  }

  getInfo(id: number) {
    return this.byId.get(id)
  }
  /** Returns the achievements by tab and group, both counted from 0. */
  getGroupList() {
    return this.groupList
  }
  getGroupsByBigType(index: number) {
    return this.groupList[index]
  }
  getBtnListByType(bigtype: number) {
    return this.tabs[bigtype]
  }
}
