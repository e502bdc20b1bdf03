import { gameData } from '../../core/app'
import { say } from '../../core/say'
import type { MarketSubTypeInfo } from '../../data/tables/MarketSubTypeInfo'
import type { MarketTypeTemplateInfo } from '../../data/tables/MarketTypeTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { inList, onPress } from '../../ui/display/onPress'
import { InputLabelController } from '../../ui/inputs/InputLabelController'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { marketBuyPanelII } from './MarketBuyPanelII.layout'
import { MarketBuyTypeBtnII } from './MarketBuyTypeBtnII'
import { MarketBuyTypeViewII } from './MarketBuyTypeViewII'
import { MarketBuyViewII } from './MarketBuyViewII'
import type { MarketModule } from './MarketModule'

const MAX_LETTERS = 7
const MARGIN = 12

/** The offers of other players, by category or by name. */
export class MarketBuyPanelII extends NxBaseTabPanel<MarketModule, typeof marketBuyPanelII> {
  private readonly buttons: readonly MarketBuyTypeBtnII[]
  private selected: MarketBuyTypeBtnII | undefined
  private readonly divisions = this.addChild(new MarketBuyTypeViewII((division) => this.showGoods(division)))
  private readonly goods = this.addChild(new MarketBuyViewII())
  private readonly input: InputLabelController

  constructor(place: TabPlace<MarketModule>) {
    super(place, 'marketBuyPanelII.ExportJson')
    this.input = this.keep(this.newInput())
    this.input.bindSubmit(() => this.search())
    onPress(this.getChildByName('checkBtn'), () => this.search())
    const { eventTypes, selfPlayerInfo, templates } = gameData
    this.listen(selfPlayerInfo.moneyInfo, eventTypes.playerInfo_moneyUpdate, this.updateMoney)
    this.updateMoney()
    // The first category contains everything and is not offered.
    const [, ...categories] = templates.marketTypeTemplateList.getRecordList()
    this.buttons = categories
      .filter(({ useLevel }) => selfPlayerInfo.level >= useLevel)
      .map((category) => this.newButton(category))
    this.showView(undefined)
    this.select(this.buttons.find(({ category }) => category.careerSex === selfPlayerInfo.career))
  }

  private newInput() {
    const box = this.getChildByName('checkLabelBg')
    const area = { x: MARGIN, y: box.height / 2, width: box.width - 2 * MARGIN, height: box.height }
    const options = { maxLength: MAX_LETTERS, color: COLORTYPE.white, placeHolder: '请输入道具名称' }
    const input = new InputLabelController(box, area, options)
    input.setPlaceHolderColor(COLORTYPE.lightBrown)
    return input
  }
  private newButton(category: MarketTypeTemplateInfo) {
    const button = new MarketBuyTypeBtnII(category)
    onPress(button, () => this.select(button), inList)
    this.getChildByName('btnListView').pushItem(button)
    return button
  }
  private updateMoney() {
    this.getChildByName('moneyLabel').setString(gameData.selfPlayerInfo.moneyInfo.yb ?? 0)
  }

  // Categories

  /** Selects a category by its index. */
  setIndexById(place: number) {
    this.select(this.buttons[place])
  }
  private select(button: MarketBuyTypeBtnII | undefined) {
    if (!button) return
    this.mark(button)
    const [only, ...others] = button.category.subTypes
    if (only && !others.length) return this.showGoods(only)
    this.goods.clearGoodsItem()
    this.divisions.setTypeData(button.category)
    this.showView(this.divisions)
  }
  private mark(button: MarketBuyTypeBtnII | undefined) {
    this.selected?.setSelectState(false)
    this.selected = button
    button?.setSelectState(true)
  }
  private showView(view: MarketBuyTypeViewII | MarketBuyViewII | undefined) {
    for (const page of [this.divisions, this.goods]) page.setVisible(page === view)
  }

  // Goods

  private showGoods(division: MarketSubTypeInfo) {
    this.showView(this.goods)
    this.goods.showDivision(division)
  }
  private search() {
    const name = this.input.getString()
    if (!name) return say('请先输入要搜索的物品名字')
    this.mark(undefined)
    this.showView(this.goods)
    this.goods.search(name)
  }
}
