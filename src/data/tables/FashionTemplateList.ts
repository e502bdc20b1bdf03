import { gameData } from '../../core/app'
import { reportOnce } from '../../core/log'
import { addToGroup } from './addToGroup'
import { FashionTemplateInfo } from './FashionTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

const FROM_ACTIVITIES = 0

export class FashionTemplateList extends KeyedTemplateList<typeof FashionTemplateInfo> {
  /** The looks with which a role starts. They are never listed. */
  readonly initRoleFashionIdList = [161001, 161002, 161003, 160022, 160023, 160024, 170001, 170011, 170021]
  private readonly byType = new Map<number, FashionTemplateInfo[]>()

  constructor() {
    super(FashionTemplateInfo, ({ templateId }) => templateId)
  }

  protected override add(fashion: FashionTemplateInfo) {
    super.add(fashion)
    addToGroup(this.byType, fashion.type, fashion)
  }

  getFashionInfo(id: number | string) {
    const fashion = this.records.get(Number(id))
    if (!fashion) reportOnce('时装模板数据为空，id', id)
    return fashion
  }

  /** Returns the looks that are listed today. */
  getList(type: number) {
    const today = gameData.serverTime.getOpenServerDay()
    return this.byType.get(type)?.filter(({ showDay }) => showDay <= today)
  }
  getFashionListByCareer(type: number, careerSex: number) {
    return this.getList(type)?.filter(
      ({ careerSexType, templateId }) =>
        careerSexType === careerSex && !this.initRoleFashionIdList.includes(templateId),
    )
  }

  /** Returns the ids of looks from activities. */
  getActivityListByTypeAndCarrer(type: number, careerSex: number) {
    return this.getIds(type, careerSex, ({ s_type }) => s_type === FROM_ACTIVITIES)
  }
  /** Returns the ids of all other looks. */
  getAdvanceListByTypeAndCarrer(type: number, careerSex: number) {
    return this.getIds(type, careerSex, ({ s_type }) => s_type !== FROM_ACTIVITIES)
  }
  private getIds(type: number, careerSex: number, test: (fashion: FashionTemplateInfo) => boolean) {
    return (this.getFashionListByCareer(type, careerSex) ?? []).filter(test).map(({ templateId }) => templateId)
  }

  // Part of the agreed interface, not called yet

  getOrderListByTypeAndCarrer(type: number, careerSex: number) {
    return [
      ...this.getActivityListByTypeAndCarrer(type, careerSex),
      ...this.getAdvanceListByTypeAndCarrer(type, careerSex),
    ]
  }
}
