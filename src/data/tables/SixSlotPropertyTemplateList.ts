import { OrderedTemplateList } from './OrderedTemplateList'
import { SixSlotPropertyTemplateInfo } from './SixSlotPropertyTemplateInfo'

/**
 * Distributes a total level over six slots in turn: levels 1 to 6 raise one slot each, level 7 raises the first slot
 * again.
 */
export class SixSlotPropertyTemplateList extends OrderedTemplateList<typeof SixSlotPropertyTemplateInfo> {
  readonly slotCount = 6

  constructor() {
    super(SixSlotPropertyTemplateInfo)
  }

  override complete() {
    this.recordsInOrder.sort((a, b) => a.maxLevel - b.maxLevel)
    super.complete()
  }

  /** Returns the value of each slot at a total level. */
  getPropertiesByLevel(total: number) {
    return Array.from({ length: this.slotCount }, (_, slot) => {
      const level = Math.floor((total + this.slotCount - 1 - slot) / this.slotCount)
      let value = 0
      let reached = 0
      for (const { maxLevel, slotValues } of this.recordsInOrder) {
        const bound = Math.floor(maxLevel / this.slotCount)
        value += (slotValues[slot]?.value ?? 0) * Math.max(0, Math.min(level, bound) - reached)
        reached = bound
      }
      return value
    })
  }

  // Part of the agreed interface, not called yet

  getFirstAbove(level: number) {
    return this.recordsInOrder.find(({ maxLevel }) => maxLevel > level)
  }

  /** Returns the value that the next total level adds to its slot. */
  getSlotIncrement(nextLevel: number) {
    const row = this.recordsInOrder.find(({ maxLevel }) => maxLevel >= nextLevel)
    return row?.slotValues[(nextLevel - 1) % this.slotCount]?.value ?? 0
  }
}
