import { BuffTemplateInfo } from './BuffTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class BuffTemplateList extends KeyedTemplateList<typeof BuffTemplateInfo> {
  readonly RED_NAME_ID = 120001
  /** For members of the guild that has won the contest. */
  readonly CLUB_ZHENGBA_WIN = 130001
  readonly WORLD_LEVEL = 140001
  /** The fatigue after reviving often. */
  readonly RELIVE_PILAO_ID = 761001

  constructor() {
    super(BuffTemplateInfo, ({ templateId }) => templateId)
  }

  getBuffById(id: number) {
    return this.records.get(id)
  }
}
