import { app, gameData } from '../../core/app'
import type { NxNode } from '../../ui/display/NxNode'

const places = ['cellImg0', 'cellImg1', 'cellImg2', 'cellImg3', 'cellImg4', 'cellImg5'] as const

/** The worn pieces of a mount or partner, each in its slot. */
export class WornPieces {
  private readonly grids

  constructor(
    placeOf: (name: (typeof places)[number]) => NxNode,
    private readonly bagType: number,
    /** The category of the first slot. The other slots follow it. */
    private readonly category: number,
  ) {
    this.grids = places.map((name) => {
      const grid = placeOf(name).addChild(app.uiFactory.newItemGrid({ cellBackground: false }))
      grid.setShowCount(false)
      return grid
    })
    this.update()
  }

  update() {
    for (const [i, grid] of this.grids.entries()) {
      grid.setInfo(gameData.bagInfo.getBodyEquipByTypeAndId(this.bagType, this.category + i))
    }
  }
}
