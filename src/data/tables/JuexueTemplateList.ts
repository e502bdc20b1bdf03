import { JuexueTemplateInfo } from './JuexueTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

const keyOf = (groupId: number, moveId: number) => groupId * 100 + moveId

export class JuexueTemplateList extends KeyedTemplateList<typeof JuexueTemplateInfo> {
  /** The manuals, in the order of the file. */
  readonly groupIdList: number[] = []

  constructor() {
    super(JuexueTemplateInfo, ({ _groupId, moveId }) => keyOf(_groupId, moveId))
  }

  protected override add(move: JuexueTemplateInfo) {
    super.add(move)
    if (!this.groupIdList.includes(move._groupId)) this.groupIdList.push(move._groupId)
  }

  getTempInfo(groupId: number, moveId: number) {
    return this.records.get(keyOf(groupId, moveId))
  }

  // Agreed on, not used yet

  get length() {
    return this.records.size
  }
  /** One number for the two. */
  getTempInfoIndex(groupId: number, moveId: number) {
    return keyOf(groupId, moveId)
  }
}
