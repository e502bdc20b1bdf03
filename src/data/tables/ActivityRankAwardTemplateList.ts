import { ActivityRankAwardTemplateInfo } from './ActivityRankAwardTemplateInfo'
import { addToGroup } from './addToGroup'
import { TemplateList } from './TemplateList'

export class ActivityRankAwardTemplateList extends TemplateList<typeof ActivityRankAwardTemplateInfo> {
  private readonly byType = new Map<number, ActivityRankAwardTemplateInfo[]>()

  constructor() {
    super(ActivityRankAwardTemplateInfo)
  }

  protected add(award: ActivityRankAwardTemplateInfo) {
    addToGroup(this.byType, award.type, award)
  }

  getEntriesByType(type: number): readonly ActivityRankAwardTemplateInfo[] | undefined {
    return this.byType.get(type)
  }
}
