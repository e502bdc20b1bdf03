import { app, gameData } from '../../core/app'
import { ItemInfo } from '../items/ItemInfo'
import { CATEGORYTYPE } from '../types/CategoryType'
import { COPYTYPE } from '../types/CopyType'
import { SWEEP_PRICE } from './copyRules'

interface Find {
  templateId: number
  count: number
}

const { JINGYAN, TONGQIAN, TONGBI } = CATEGORYTYPE
/** Copper and experience come on top. */
const MAX_ITEMS = 4

/** The rewards for a dungeon that the player swept without entering it. */
export class CopyNewSweepInfo {
  /** At most five. */
  readonly itemList: readonly ItemInfo[]
  /** If true, the player is not offered another sweep. */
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
      if (!template) continue
      const { category, effectParams } = template
      const worth = (effectParams[0] ?? 0) * count
      if (category === JINGYAN) exp += worth
      else if (category === TONGQIAN || category === TONGBI) copper += worth
      else if (items.length < MAX_ITEMS) items.push(ItemInfo.of(templateId, { count }))
    }
    if (copper > 0) items.push(ItemInfo.of(itemTemplateList.copperItemId, { count: copper }))
    if (exp > 0 && items.length <= MAX_ITEMS) items.push(ItemInfo.of(itemTemplateList.expItemId, { count: exp }))
    this.itemList = items
  }

  /** Call this after the entry was counted. */
  setCanAgain() {
    const { copyId } = this
    const { sweepTicketId } = app.copyTester
    this.noAgain =
      copyId !== COPYTYPE.COPY_WYMS ||
      gameData.bagInfo.getItemCountByTempId(sweepTicketId) < SWEEP_PRICE ||
      app.copyTester.getCopyResCount(copyId) <= 0
  }
}
