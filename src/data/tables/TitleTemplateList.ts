import { reportOnce } from '../../core/log'
import { PROPERTYTYPE } from '../types/PropertyType'
import { addToGroup } from './addToGroup'
import { KeyedTemplateList } from './KeyedTemplateList'
import { TitleTemplateInfo } from './TitleTemplateInfo'

const TYPE_NAMES = ['', '名人称号', '成就称号', '活动称号']

export class TitleTemplateList extends KeyedTemplateList<typeof TitleTemplateInfo> {
  private readonly byType = new Map<number, TitleTemplateInfo[]>()

  constructor() {
    super(TitleTemplateInfo, ({ id }) => id)
  }

  protected override add(title: TitleTemplateInfo) {
    super.add(title)
    addToGroup(this.byType, title.type, title)
  }

  /** The types of titles, in the order of the file. */
  get typeOrder() {
    return [...this.byType.keys()]
  }
  getTitle(id: number) {
    return this.records.get(id)
  }
  getTitlesByType(type: number) {
    return this.byType.get(type)
  }
  getTitleName(type: number) {
    return TYPE_NAMES[type] || `称号${type}`
  }

  /** Returns the battle power of the title's attributes. */
  getTitleFight(id: number) {
    const title = this.records.get(id)
    if (!title) reportOnce('Title without a record', id)
    return PROPERTYTYPE.getTotalPower(title?.properties ?? [])
  }
}
