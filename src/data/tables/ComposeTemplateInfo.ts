import { int, short, text, uint } from '../../core/kinds'
import { record } from '../../core/record'
import { hundredths } from './fractionKinds'
import { intRows, itemInfos } from './textKinds'

/** A recipe for composing items. */
export class ComposeTemplateInfo extends record({
  id: int,
  /** The group in the window. 999 = exchange of collected words. */
  type: uint,
  name: text,
  results: itemInfos,
  /** Rows of item and count. */
  needItems: intRows,
  /** Rows of the number of pieces of equipment and the chance of success in hundredths of a percent. */
  equipRates: intRows,
  /** Rows of item and stars: the equipment that can be used. */
  needEquips: intRows,
  // Percent
  rate: hundredths,
  maxRate: hundredths,
  /** The player's level from which it is listed. */
  showLevel: short,
  copperCost: int,
}) {
  get maxEquip() {
    return Math.max(0, ...this.equipCounts)
  }
  get minEquip() {
    return this.equipRates.length ? Math.min(...this.equipCounts) : 0
  }
  private get equipCounts() {
    return this.equipRates.map(([count = 0]) => count)
  }

  /** Returns the chance of success in percent. */
  getRateByEquipCount(count: number) {
    return (this.equipRates.find(([pieces]) => pieces === count)?.[1] ?? 0) / 100
  }
}
