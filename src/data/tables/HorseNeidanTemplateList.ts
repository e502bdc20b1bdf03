import { addToGroup } from './addToGroup'
import { HorseNeidanTemplateInfo } from './HorseNeidanTemplateInfo'
import { TemplateList } from './TemplateList'

export class HorseNeidanTemplateList extends TemplateList<typeof HorseNeidanTemplateInfo> {
  private readonly byType = new Map<number, HorseNeidanTemplateInfo[]>()

  constructor() {
    super(HorseNeidanTemplateInfo)
  }

  protected add(pill: HorseNeidanTemplateInfo) {
    addToGroup(this.byType, pill.type, pill)
  }

  getTypeList(type: number) {
    return this.byType.get(type)
  }
  getItemByTypeAndId(type: number, templateId: number) {
    return this.byType.get(type)?.find((pill) => pill.templateId === templateId)
  }
}
