import { addToGroup } from './addToGroup'
import { StoneTemplateInfo } from './StoneTemplateInfo'
import { TemplateList } from './TemplateList'

export class StoneTemplateList extends TemplateList<typeof StoneTemplateInfo> {
  private readonly byType = new Map<number, StoneTemplateInfo[]>()

  constructor() {
    super(StoneTemplateInfo)
  }

  protected add(stone: StoneTemplateInfo) {
    addToGroup(this.byType, stone.type, stone)
  }

  getStoneByTypeAndLevel(type: number, level: number) {
    return this.byType.get(type)?.find((stone) => stone.level === level)
  }
}
