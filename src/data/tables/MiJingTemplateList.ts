import { MiJingTemplateInfo } from './MiJingTemplateInfo'
import { TemplateList } from './TemplateList'

export class MiJingTemplateList extends TemplateList<typeof MiJingTemplateInfo> {
  /** From the first square to the last. */
  readonly itemList: MiJingTemplateInfo[] = []

  constructor() {
    super(MiJingTemplateInfo)
  }

  protected add(square: MiJingTemplateInfo) {
    this.itemList.push(square)
  }

  // Agreed on, not used yet

  /** The last one of the type. */
  getInfo(type: number) {
    return this.itemList.findLast((square) => square.type === type)
  }
}
