import { app, gameData } from '../../core/app'
import { sumOf } from '../../core/utils/lists'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { inList, onPress } from '../../ui/display/onPress'
import { CELL_SIZE } from '../../ui/grids/BaseGrid'
import { BasePanel } from '../../ui/panels/BasePanel'
import type { roleFashionResolvePanel } from './RoleFashionResolvePanel.layout'

const COLUMNS = 5
const MIN_CELLS = 10
const GAP = 8

/** Turns spare materials of clothes or back ornaments into experience for their closet. */
export class RoleFashionResolvePanel extends BasePanel<typeof roleFashionResolvePanel> {
  private materials: readonly ItemInfo[] = []
  /** The ids and counts of the materials in the list. */
  private shownState: string | undefined
  /** Item ids. */
  private readonly chosen = new Set<number>()
  private readonly list = this.getChildByName('ScrollView__1').setCallbacks(this.newCell, (index) => index, this)

  constructor(private readonly type: number) {
    super('roleFashionResolvePanel.ExportJson')
    onPress(this.getChildByName('btn0'), () => this.resolve())
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagItemsChange, this.updateView)
    this.updateView()
  }

  private updateView() {
    // Two looks may use the same material.
    const materials = [...new Set(gameData.fashionInfo.getSpareMaterials(this.type))]
    const state = materials.map(({ id, count }) => [id, count]).join()
    // Auto-fight continues behind the window, and most of its loot changes nothing here.
    if (state === this.shownState) return
    this.shownState = state
    this.materials = materials
    this.list.clearItems()
    const cells = Math.max(MIN_CELLS, Math.ceil(this.materials.length / COLUMNS) * COLUMNS)
    this.list.setFormat(COLUMNS, cells, { width: CELL_SIZE, height: CELL_SIZE }, GAP, GAP)
    this.showExp()
  }
  private newCell(index: number) {
    const item = this.materials[index]
    const cell = app.uiFactory.newItemGrid({ ownTouch: false })
    cell.setInfo(item)
    if (!item) return cell
    const { id } = item
    cell.setSelect(this.chosen.has(id))
    const toggle = () => {
      if (!this.chosen.delete(id)) this.chosen.add(id)
      cell.setSelect(this.chosen.has(id))
      this.showExp()
    }
    onPress(cell.getIcon(), toggle, inList)
    return cell
  }
  private get chosenItems() {
    return this.materials.filter(({ id }) => this.chosen.has(id))
  }
  private showExp() {
    this.getChildByName('label2').setString(sumOf(this.chosenItems, ({ smeltWorth }) => smeltWorth))
  }

  private resolve() {
    app.fashionMessageSender.resolveItem(
      this.type,
      this.chosenItems.map(({ id }) => id),
    )
  }
}
