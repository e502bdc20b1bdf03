import { app, gameData } from '../../core/app'
import { BAGTYPE } from '../../data/bag/BagType'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import type { NxNode } from '../../ui/display/NxNode'

const places = ['cellImg0', 'cellImg1', 'cellImg2', 'cellImg3', 'cellImg4', 'cellImg5'] as const

/** The six pieces that the partner wears, each in the place of its kind. */
export class PartnerSlots {
  private readonly grids

  constructor(placeOf: (name: (typeof places)[number]) => NxNode) {
    this.grids = places.map((name) => {
      const grid = placeOf(name).addChild(app.uiFactory.newItemGrid({ cellBackground: false }))
      grid.setShowCount(false)
      return grid
    })
  }

  update() {
    for (const [i, grid] of this.grids.entries()) {
      grid.setInfo(gameData.bagInfo.getBodyEquipByTypeAndId(BAGTYPE.partnerWorn, CATEGORYTYPE.PARTNER_MOE + i))
    }
  }
}
