import { assert } from '../../core/log'
import { FigureTemplateInfo } from './FigureTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class FigureTemplateList extends KeyedTemplateList<typeof FigureTemplateInfo> {
  constructor() {
    super(FigureTemplateInfo, ({ id }) => id)
  }

  getFigureTemplate(id: number) {
    return assert(this.records.get(id), '#形象数据不存在:{0}', id)
  }
}
