import { int, long, text } from '../../core/kinds'
import { record } from '../../core/record'
import type { ItemInfo } from '../items/ItemInfo'
import { strSplitToItemInfos3 } from '../items/splitItems'
import { intRows, joinItems, textOf, type WrittenItem } from './textKinds'

// Types of entry conditions
export const TICKET = 1
export const LEVEL = 3
export const BRAVERY = 100

interface Awards<I> {
  rewardItems: I[]
  passItems: I[]
  special0: string
  special1: string
}

/** Four lists, separated by "##". */
const awards = textOf(
  (source): Awards<ItemInfo> => {
    const [reward, pass, special0 = '', special1 = ''] = source.split('##')
    return { rewardItems: strSplitToItemInfos3(reward), passItems: strSplitToItemInfos3(pass), special0, special1 }
  },
  ({ rewardItems, passItems, special0, special1 }: Awards<WrittenItem>) =>
    [joinItems(rewardItems), joinItems(passItems), special0, special1].join('##'),
)

/** A stage of a dungeon. */
export class CopyMissionTemplateInfo extends record({
  id: int,
  /** Rows of type and value. */
  conditionLst: intRows,
  name: text,
  unused: int,
  awards,
  unused2: long,
  unused3: int,
}) {
  get rewardItems() {
    return this.awards.rewardItems
  }
  get passItems() {
    return this.awards.passItems
  }
  /** Rows of dragon patterns that the chapter unlocks here. */
  get special0() {
    return this.awards.special0
  }
  /** Rows of dragon patterns that the stage itself gives. */
  get special1() {
    return this.awards.special1
  }

  // Conditions. `undefined` = no such condition, −1 = no conditions at all

  /** Returns the id of the item that an entry costs. */
  getTicket() {
    return this.getLimit(TICKET)
  }
  getNeedLevel() {
    return this.getLimit(LEVEL)
  }
  getNeedYY() {
    return this.getLimit(BRAVERY)
  }
  private getLimit(type: number) {
    return this.conditionLst.length ? this.getConditionByType(type)?.[1] : -1
  }
  getConditionByType(type: number) {
    return this.conditionLst.find(([conditionType]) => conditionType === type)
  }
}
