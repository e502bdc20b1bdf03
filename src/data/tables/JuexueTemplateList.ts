import { JuexueTemplateInfo } from './JuexueTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

const keyOf = (groupId: number, moveId: number) => groupId * 100 + moveId

export class JuexueTemplateList extends KeyedTemplateList<typeof JuexueTemplateInfo> {
  /** The ids of the manuals, in the order of the file. */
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

  // Part of the agreed interface, not called yet

  get length() {
    return this.records.size
  }
  /** Returns the key under which a move is stored. */
  getTempInfoIndex(groupId: number, moveId: number) {
    return keyOf(groupId, moveId)
  }
}
