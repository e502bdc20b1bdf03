import { gameData } from '../../core/app'
import { sumOf, sumsById } from '../../core/utils/lists'
import type { BAGTYPE } from '../../data/bag/BagType'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { BattlePowerView } from '../../ui/bars/BattlePowerView'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { EquipGrid } from '../../ui/grids/EquipGrid'
import { PropertyItem } from '../../ui/lists/PropertyItem'
import type { BaseModule } from '../../ui/panels/BaseModule'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { horseEquipNewPanel, partnerEquipPanel } from './CompanionEquipTabPanel.layout'
import { ShownLook } from './ShownLook'
import { WornPieces } from './WornPieces'

type EquipLayout = typeof horseEquipNewPanel | typeof partnerEquipPanel

/** The mount or partner that wears the pieces. */
export interface Wearer {
  /** The type of the upgrade system whose look is shown. */
  readonly type: number
  /** The category of the first of six slots. */
  readonly firstCategory: number
  readonly bagType: typeof BAGTYPE.horse | typeof BAGTYPE.partner
  readonly wornBagType: typeof BAGTYPE.horseWorn | typeof BAGTYPE.partnerWorn
  /** Filters the bag, which also holds other things than equipment. */
  readonly isListed?: (item: ItemInfo) => boolean
  wear(itemId: number): void
}

/** Shows the first attributes of the table. */
const SHOWN_PROPERTIES = 4
const COLUMNS = 4
const BAG_CELLS = 100
const CELL = { width: 91, height: 96 }

/** The equipment of a mount or partner, and the bag with other pieces. */
export class CompanionEquipTabPanel<M extends BaseModule> extends NxBaseTabPanel<M, EquipLayout> {
  private readonly worn
  private readonly properties = Array.from({ length: SHOWN_PROPERTIES }, () => new PropertyItem(70, 70))
  private readonly battlePower = this.getChildByName('battlePowerNode').addChild(new BattlePowerView())
  /** By index. Contains only cells that have been in view. */
  private readonly cells: EquipGrid[] = []
  private selectedIndex: number | undefined

  constructor(
    place: TabPlace<M>,
    layoutName: EquipLayout['name'],
    private readonly wearer: Wearer,
  ) {
    super(place, layoutName)
    const { bagInfo, eventTypes } = gameData
    const { firstCategory, type, wornBagType } = wearer
    this.worn = new WornPieces((name) => this.getChildByName(name), wornBagType, firstCategory)
    this.getChildByName('partnerNode').addChild(new ShownLook(type))
    const list = this.getChildByName('propertysListView')
    list.setTouchEnabled(false)
    for (const row of this.properties) list.pushItem(row)
    const bag = this.getChildByName('scrollView__1')
    bag.setCountFrame(12)
    bag.setCallbacks(this.newBagCell, (index) => index, this).setFormat(COLUMNS, BAG_CELLS, CELL, 0, 0, true)
    onPress(this.getChildByName('equipBtn'), () => this.wear(), { ignoresSecondTap: true })
    this.updateEquipment()
    this.listen(bagInfo, eventTypes.common_bagItemsChange, this.updateEquipment)
  }

  // The bag

  private get listed() {
    const items = gameData.bagInfo.bagLists[this.wearer.bagType]
    return this.wearer.isListed ? items.filter(this.wearer.isListed) : items
  }
  private newBagCell(index: number) {
    const node = new NxNode()
    const cell = node.addChild(new EquipGrid({ hasMark: true }))
    // Hides the space for the slot's name.
    cell.setPosition(-7, -30)
    cell.setData(this.listed[index])
    cell.setSelect(index === this.selectedIndex)
    onPress(cell, () => this.select(index))
    this.cells[index] = cell
    return node
  }
  /** Selects a cell. A tap on the selected one shows the tip of its piece. */
  private select(index: number) {
    if (index === this.selectedIndex) return this.cells[index]?.itemGrid.showTip()
    this.selectedIndex = index
    for (const [i, cell] of this.cells.entries()) cell?.setSelect(i === index)
  }
  private wear() {
    const item = this.cells[this.selectedIndex ?? -1]?.getItemInfo()
    if (item) this.wearer.wear(item.id)
  }

  // Worn pieces

  private updateEquipment() {
    const { listed } = this
    this.worn.update()
    for (const [i, cell] of this.cells.entries()) {
      cell?.setData(listed[i])
      cell?.setSelect(i === this.selectedIndex)
    }
    const worn = gameData.bagInfo.bagLists[this.wearer.wornBagType]
    const sums = sumsById(worn.flatMap((item) => item.getEquipPropertys()))
    for (const [i, row] of this.properties.entries()) row.setValue(i + 1, sums.get(i + 1) ?? 0)
    this.battlePower.setNum(sumOf(sums, ([id, value]) => PROPERTYTYPE.getBattlePower(id, value)))
  }
}
