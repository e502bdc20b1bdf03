import type { MarketSubTypeInfo } from '../../data/tables/MarketSubTypeInfo'
import type { MarketTypeTemplateInfo } from '../../data/tables/MarketTypeTemplateInfo'
import { NxNode } from '../../ui/display/NxNode'
import { inList, onPress } from '../../ui/display/onPress'
import type { marketBuyGoodsTypeViewII } from './MarketBuyPanelII.layout'
import { MarketTypeItemII } from './MarketTypeItemII'

const COLUMNS = 3
const CELL = { width: 235, height: 108 }
const [GAP_X, GAP_Y] = [12, 16]

/** The subcategories of a category. */
export class MarketBuyTypeViewII extends NxNode<typeof marketBuyGoodsTypeViewII> {
  private divisions: readonly MarketSubTypeInfo[] = []
  private readonly list = this.getChildByName('itemscrollView__1').setCallbacks(this.newCell, (index) => index, this)

  constructor(private readonly onChoose: (division: MarketSubTypeInfo) => void) {
    super('marketBuyGoodsTypeViewII.ExportJson')
  }

  setTypeData({ subTypes }: MarketTypeTemplateInfo) {
    this.divisions = subTypes
    this.list.clearItems()
    this.list.setFormat(COLUMNS, subTypes.length, CELL, GAP_X, GAP_Y, true, -GAP_Y, -GAP_Y)
  }
  private newCell(index: number) {
    const division = this.divisions[index]
    if (!division) return undefined
    const cell = new MarketTypeItemII(division)
    onPress(cell, () => this.onChoose(division), inList)
    return cell
  }
}
