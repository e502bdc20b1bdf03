import type { ByteArray } from '../../core/ByteArray'
import { addToGroup } from './addToGroup'
import { DropBagTemplateInfo } from './DropBagTemplateInfo'
import { TemplateList } from './TemplateList'

export class DropBagTemplateList extends TemplateList<typeof DropBagTemplateInfo> {
  /** The awards for the winner of the guild contest. */
  readonly clubZBWinnerPowerDropId = 104001
  private readonly bags = new Map<number, DropBagTemplateInfo[]>()

  constructor() {
    super(DropBagTemplateInfo)
  }

  override init(data: ByteArray) {
    this.bags.clear()
    super.init(data)
  }

  protected add(row: DropBagTemplateInfo) {
    addToGroup(this.bags, row.bagId, row)
  }

  getLst(bagId: number) {
    return this.bags.get(bagId)
  }
  /** Returns the awards for a career. */
  getLstBySex(bagId: number, career: number) {
    return this.getMyLstBySex(this.bags.get(bagId) ?? [], career)
  }
  getMyLstBySex(rows: readonly DropBagTemplateInfo[], career: number) {
    return rows.filter(({ dropCareer }) => dropCareer === 0 || dropCareer === career)
  }
}
