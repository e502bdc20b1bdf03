import { GuideEffectGroupTemplateInfo } from './GuideEffectGroupTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class GuideEffectGroupTemplateList extends KeyedTemplateList<typeof GuideEffectGroupTemplateInfo> {
  constructor() {
    super(GuideEffectGroupTemplateInfo, ({ id }) => id)
  }

  getTemplate(id: number) {
    return this.records.get(id)
  }
}
