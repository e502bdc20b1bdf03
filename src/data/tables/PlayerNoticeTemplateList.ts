import { KeyedTemplateList } from './KeyedTemplateList'
import { PlayerNoticeTemplateInfo } from './PlayerNoticeTemplateInfo'

export class PlayerNoticeTemplateList extends KeyedTemplateList<typeof PlayerNoticeTemplateInfo> {
  constructor() {
    super(PlayerNoticeTemplateInfo, ({ id }) => id)
  }

  getMsg(id: number) {
    return this.records.get(id)
  }
}
