import { KeyedTemplateList } from './KeyedTemplateList'
import { XiulianTemplateInfo } from './XiulianTemplateInfo'

const keyOf = (id: number, stage: number) => id * 100 + stage

export class XiulianTemplateList extends KeyedTemplateList<typeof XiulianTemplateInfo> {
  /** The highest stage of each manual. */
  readonly maxStage: Record<number, number> = {}

  constructor() {
    super(XiulianTemplateInfo, ({ id, stage }) => keyOf(id, stage))
  }

  protected override add(row: XiulianTemplateInfo) {
    super.add(row)
    this.maxStage[row.id] = Math.max(this.maxStage[row.id] ?? 0, row.stage)
  }

  getTempInfo(id: number, stage: number) {
    return this.records.get(keyOf(id, stage))
  }
  /** Returns all skills that the manual can unlock. */
  getJuexueActiveList(groupId: number) {
    return this.getTempInfo(groupId, this.maxStage[groupId] ?? 0)?.activeSkillIds
  }

  // Part of the agreed interface, not called yet

  get length() {
    return this.records.size
  }
  /** Returns the key under which a stage is stored. */
  getTempInfoIndex(id: number, stage: number) {
    return keyOf(id, stage)
  }
}
