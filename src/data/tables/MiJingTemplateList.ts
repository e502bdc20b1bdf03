import { MiJingTemplateInfo } from './MiJingTemplateInfo'
import { TemplateList } from './TemplateList'

export class MiJingTemplateList extends TemplateList<typeof MiJingTemplateInfo> {
  /** All squares, from the first to the last. */
  readonly itemList: MiJingTemplateInfo[] = []

  constructor() {
    super(MiJingTemplateInfo)
  }

  protected add(square: MiJingTemplateInfo) {
    this.itemList.push(square)
  }

  // Part of the agreed interface, not called yet

  /** Returns the last square of a type. */
  getInfo(type: number) {
    return this.itemList.findLast((square) => square.type === type)
  }
}
