import { addToGroup } from './addToGroup'
import { RankedPropertyTemplateInfo } from './RankedPropertyTemplateInfo'
import { TemplateList } from './TemplateList'

export class RankedPropertyTemplateList extends TemplateList<typeof RankedPropertyTemplateInfo> {
  private readonly byType = new Map<number, RankedPropertyTemplateInfo[]>()

  constructor() {
    super(RankedPropertyTemplateInfo)
  }

  protected add(row: RankedPropertyTemplateInfo) {
    addToGroup(this.byType, row.type, row)
  }

  override complete() {
    for (const rows of this.byType.values()) rows.sort((a, b) => b.rank - a.rank)
    super.complete()
  }

  getHighestRecord(type: number) {
    return this.byType.get(type)?.reduce((highest, row) => (row.id > highest.id ? row : highest))
  }

  // Part of the agreed interface, not called yet

  getTemplate(type: number, id: number) {
    return this.byType.get(type)?.find((row) => row.id === id)
  }
  /** Returns the rows of a type, the highest rank first. */
  getTypeList(type: number) {
    return this.byType.get(type)
  }
  hasHigherRecord(type: number, id: number) {
    return (this.getHighestRecord(type)?.id ?? id) > id
  }
}
