import { app, gameData } from '../../core/app'
import { ItemInfo } from '../../data/items/ItemInfo'
import { NxNode } from '../display/NxNode'

/** A material with the owned and the needed count. */
export class CellCompareView extends NxNode {
  private readonly grid = this.addChild(app.uiFactory.newItemGrid({ cellBackground: false }))
  private templateId: number | undefined
  private needCount = 0

  constructor() {
    super()
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagItemsChange, this.updateCounts)
  }

  setInfo(templateId: number, needCount: number) {
    this.templateId = templateId
    this.needCount = needCount
    this.grid.setInfo(ItemInfo.of(templateId))
    this.updateCounts()
  }
  clearItemInfo() {
    this.templateId = undefined
    this.grid.setInfo(undefined)
  }
  private updateCounts() {
    if (this.templateId === undefined) return
    this.grid.setHaveNeedCount(gameData.bagInfo.getItemCountByTempId(this.templateId), this.needCount)
  }

  /** Shows a lock instead of the material, or removes the lock. */
  setShowBigLock(shown: boolean) {
    if (shown) this.clearItemInfo()
    this.grid.setShowBigLock(shown)
  }
}
