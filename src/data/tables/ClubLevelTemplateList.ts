import { ClubLevelTemplateInfo } from './ClubLevelTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class ClubLevelTemplateList extends KeyedTemplateList<typeof ClubLevelTemplateInfo> {
  constructor() {
    super(ClubLevelTemplateInfo, ({ level }) => level)
  }

  getLevelTemplate(level: number) {
    return this.records.get(level)
  }
}
