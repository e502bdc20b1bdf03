import { app } from '../../core/app'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import type { Point } from '../../platform/engine/EngineNode'
import { NxNode } from '../display/NxNode'
import { CELL_SIZE } from './BaseGrid'

const SLOT_COUNT = 12
/** Distance between two pieces of a column. */
const STEP = 109
/** Distance between the two pieces at the bottom. */
const FOOT_STEP = 127
/** Distance between the columns on both sides of a figure. */
const OWN_WIDTH = 378
const OTHER_WIDTH = 380

/** The twelve pieces of equipment that a player wears, from shoes to token. Empty slots show what belongs there. */
export class EquipDoll extends NxNode {
  private readonly slots

  constructor(
    private readonly career: number,
    { isSelf = true } = {},
  ) {
    super()
    const width = isSelf ? OWN_WIDTH : OTHER_WIDTH
    this.slots = Array.from({ length: SLOT_COUNT }, (_, i) => {
      const { x, y } = placeOf(i, width)
      const grid = this.addChild(app.uiFactory.newItemGrid(), 99)
      grid.setPosition(x, y)
      grid.setShowCount(false)
      grid.setIsSelf(isSelf)
      const sign = this.addChild(app.uiFactory.newNxSprite(), 100)
      sign.setPosition(x + CELL_SIZE / 2, y + CELL_SIZE / 2)
      sign.setTouchEnabled(false)
      return { grid, sign }
    })
  }

  /** Shows the pieces in their slots. All other slots are empty. */
  show(items: readonly ItemInfo[]) {
    for (const [i, { grid, sign }] of this.slots.entries()) {
      const item = items.find(({ category }) => category === i + 1)
      grid.setInfo(item)
      sign.setVisible(!item)
      if (!item) sign.loadOutPic(CATEGORYTYPE.getEquipIconNameByCareer(this.career, i + 1))
    }
  }
}

/** Returns the position of a slot: five on each side, from the bottom up, and two between the lowest ones. */
function placeOf(slot: number, width: number): Point {
  if (slot >= 10) return { x: width - FOOT_STEP * (SLOT_COUNT - slot), y: 0 }
  return { x: slot < 5 ? 0 : width, y: (slot % 5) * STEP }
}
