import { CopyTemplateInfo } from './CopyTemplateInfo'
import { KeyedTemplateList } from './KeyedTemplateList'

export class CopyTemplateList extends KeyedTemplateList<typeof CopyTemplateInfo> {
  /** In the order of the file. */
  readonly teamCopyList: CopyTemplateInfo[] = []

  constructor() {
    super(CopyTemplateInfo, ({ id }) => id)
  }

  protected override add(copy: CopyTemplateInfo) {
    super.add(copy)
    if (copy.isTeamCopy) this.teamCopyList.push(copy)
  }

  getItem(id: number) {
    return this.records.get(id)
  }
}
