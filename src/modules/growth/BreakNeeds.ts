import { app } from '../../core/app'
import type { ItemInfo } from '../../data/items/ItemInfo'
import type { NxLabel } from '../../ui/display/NxLabel'
import type { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { getBreakNeedName } from './stageName'

type Need = readonly number[]
/** The nodes of a slot. */
interface Place {
  ground: NxNode
  /** Removes the piece from the slot. */
  minus: NxNode
  lock: NxNode
  text: NxLabel
}

/** The slots for pieces that a breakthrough uses up. Each needs a certain quality and number of stars. */
export class BreakNeeds {
  private readonly slots
  private needs: readonly Need[] = []

  constructor(places: readonly Place[], onChange: () => void) {
    this.slots = places.map((place) => {
      const grid = place.ground.addChild(app.uiFactory.newItemGrid({ cellBackground: false, ownTouch: false }))
      grid.setShowCount(false)
      const slot = { ...place, grid }
      onPress(grid.getIcon(), () => {
        if (!grid.getItemInfo()) return
        put(slot, undefined)
        onChange()
      })
      return slot
    })
  }

  /** Sets the needs and empties the slots. `undefined` hides them. */
  require(needs: readonly Need[] | undefined) {
    this.needs = needs ?? []
    for (const [i, slot] of this.slots.entries()) {
      const need = this.needs[i]
      put(slot, undefined)
      slot.ground.setVisible(needs !== undefined)
      slot.lock.setVisible(!need)
      slot.text.setVisible(need !== undefined)
      if (need) slot.text.setString(getBreakNeedName(need))
    }
  }
  isWanted(item: ItemInfo) {
    return this.needs.some((need) => isLike(item, need))
  }
  /** Puts a piece into the first free slot that needs one like it. */
  place(item: ItemInfo) {
    if (this.items.includes(item)) return
    const slot = this.slots.find(({ grid }, i) => !grid.getItemInfo() && isLike(item, this.needs[i]))
    if (slot) put(slot, item)
  }

  get items() {
    return this.slots.flatMap(({ grid }) => grid.getItemInfo() ?? [])
  }
  get areMet() {
    return this.items.length === Math.min(this.needs.length, this.slots.length)
  }
}

const isLike = (item: ItemInfo, need: Need | undefined) =>
  need !== undefined && item.getQuality() === need[0] && item.starCount === need[1]

function put({ grid, minus }: { grid: ReturnType<typeof app.uiFactory.newItemGrid>; minus: NxNode }, item?: ItemInfo) {
  grid.setInfo(item)
  minus.setVisible(item !== undefined)
}
