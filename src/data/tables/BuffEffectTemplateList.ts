import { BuffEffectTemplateInfo } from './BuffEffectTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class BuffEffectTemplateList extends KeyedTemplateList<typeof BuffEffectTemplateInfo> {
  constructor() {
    super(BuffEffectTemplateInfo, ({ id }) => id)
  }

  getTemplate(id: number) {
    return this.records.get(id)
  }
}
