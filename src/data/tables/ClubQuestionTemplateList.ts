import { ClubQuestionTemplateInfo } from './ClubQuestionTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class ClubQuestionTemplateList extends KeyedTemplateList<typeof ClubQuestionTemplateInfo> {
  constructor() {
    super(ClubQuestionTemplateInfo, ({ id }) => id)
  }

  getTempInfo(id: number) {
    return this.records.get(id)
  }
}
