import { app, gameData } from '../../core/app'
import { ItemInfo } from '../items/ItemInfo'
import { CATEGORYTYPE } from '../types/CategoryType'
import { COPYTYPE } from '../types/CopyType'

interface Find {
  templateId: number
  count: number
}

/** Besides the sums of copper and experience. */
const MOST_ITEMS = 4
const TICKETS = 3

/** What the own player got for a dungeon without going in. */
export class CopyNewSweepInfo {
  /** Five at most. */
  readonly itemList: readonly ItemInfo[]
  /** The player is not asked whether to sweep once more. */
  noAgain = true

  constructor(
    readonly copyId: number,
    finds: readonly Find[],
  ) {
    const { itemTemplateList } = gameData.templates
    const items: ItemInfo[] = []
    let copper = 0
    let exp = 0
    for (const { templateId, count } of finds) {
      const template = itemTemplateList.getItem(templateId)
      const worth = (template?.effectParams[0] ?? 0) * count
      if (template?.category === CATEGORYTYPE.JINGYAN) exp += worth
      else if (template?.category === CATEGORYTYPE.TONGQIAN || template?.category === CATEGORYTYPE.TONGBI)
        copper += worth
      else if (template && items.length < MOST_ITEMS) items.push(ItemInfo.of(templateId, { count }))
    }
    if (copper > 0) items.push(ItemInfo.of(itemTemplateList.copperItemId, { count: copper }))
    if (exp > 0 && items.length <= MOST_ITEMS) items.push(ItemInfo.of(itemTemplateList.expItemId, { count: exp }))
    this.itemList = items
  }

  /** Call it after the entry was counted. */
  setCanAgain() {
    const { copyId } = this
    const { sweepTicketId } = app.copyTester
    this.noAgain =
      copyId !== COPYTYPE.COPY_WYMS ||
      gameData.bagInfo.getItemCountByTempId(sweepTicketId) < TICKETS ||
      app.copyTester.getCopyResCount(copyId) <= 0
  }
}
