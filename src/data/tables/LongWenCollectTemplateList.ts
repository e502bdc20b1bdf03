import { reportOnce } from '../../core/log'
import { addToGroup } from './addToGroup'
import { LongWenCollectTemplateInfo } from './LongWenCollectTemplateInfo'
import { TemplateList } from './TemplateList'

export class LongWenCollectTemplateList extends TemplateList<typeof LongWenCollectTemplateInfo> {
  private readonly byType = new Map<number, LongWenCollectTemplateInfo[]>()

  constructor() {
    super(LongWenCollectTemplateInfo)
  }

  protected add(pattern: LongWenCollectTemplateInfo) {
    addToGroup(this.byType, pattern.type, pattern)
  }

  getListByType(type: number) {
    const patterns = this.byType.get(type)
    if (!patterns) reportOnce('命魂数据不存在', type)
    return patterns
  }
  /** Returns the tiers in ascending order. */
  getTypeList() {
    return [...this.byType.keys()].sort((a, b) => a - b)
  }
  /** Returns the lowest tier that is unlocked by this mission or a later one. */
  getTypeByMissionId(stage: number) {
    return this.getTypeList().find((type) => (this.byType.get(type)?.[0]?.mission_id ?? 0) >= stage)
  }
}
