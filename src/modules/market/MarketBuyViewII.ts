import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { say } from '../../core/say'
import type { GoodsFilter } from '../../data/market/MarketInfo'
import type { MarketItemInfo } from '../../data/market/MarketItemInfo'
import type { MarketSubTypeInfo } from '../../data/tables/MarketSubTypeInfo'
import { NxNode } from '../../ui/display/NxNode'
import { onPress } from '../../ui/display/onPress'
import { ComboBox } from '../../ui/inputs/ComboBox'
import { RowList } from '../../ui/lists/RowList'
import type { marketBuyGoodsViewII } from './MarketBuyViewII.layout'
import { MarketGoodsItemII } from './MarketGoodsItemII'

/** From left to right: the column with the choices, and the conversion of a choice to a filter. */
const filters = [
  ['stageFilters', ([, stage = 0]: Choice): GoodsFilter => ({ stage })],
  ['qualityFilters', ([quality = 0, starCount = 0]: Choice): GoodsFilter => ({ quality, starCount })],
  ['passwordFilters', ([passwordKind = 0]: Choice): GoodsFilter => ({ passwordKind })],
] as const
type Choice = readonly number[]
const BOX_PITCH = 135
const BOX_HEIGHT = 246

/** Values of `sortKind` in `MarketInfo`. */
const NEWEST_FIRST = 1
const prices = [
  { button: 'onePriceBtn', arrow: 'Image_16', dearestFirst: 3, cheapestFirst: 4 },
  { button: 'allPriceBtn', arrow: 'Image_16_0', dearestFirst: 5, cheapestFirst: 6 },
] as const
// The arrow's rotation, in degrees
const DOWNWARDS = 90
const UPWARDS = -90

/** The goods that were found, with filters and sorting. */
export class MarketBuyViewII extends NxNode<typeof marketBuyGoodsViewII> {
  private readonly rows = new RowList(
    this.getChildByName('itemscrollView__1'),
    (goods: MarketItemInfo, index) => new MarketGoodsItemII(goods, index),
  ).withSign(this.getChildByName('empty'))
  private goods: readonly MarketItemInfo[] = []
  private filter: GoodsFilter = {}
  private sortKind = NEWEST_FIRST
  /** Whether the player searched by name. In that case, a message says if nothing was found. */
  private hasSearched = false

  constructor() {
    super('marketBuyGoodsViewII.ExportJson')
    for (const price of prices) onPress(this.getChildByName(price.button), () => this.sortBy(price))
    const { marketInfo, eventTypes } = gameData
    this.listen(marketInfo, eventTypes.market_goodsUpdate, this.goodsUpdate)
    this.listen(marketInfo, eventTypes.market_buySuccess, this.buyGoodReturn)
  }

  // Requests. The previous goods stay until the answer arrives.

  showDivision(division: MarketSubTypeInfo) {
    this.restart(division.stageFilters.length ? '阶数' : '等级')
    this.addFilters(division)
    app.marketMessageSender.sendMarketQuery({ career: division.careerSex, categories: division.tagType })
  }
  search(name: string) {
    this.restart('等级')
    this.hasSearched = true
    app.marketMessageSender.sendMarketQuery({ name })
  }
  private restart(levelTitle: string) {
    this.getChildByName('jieshu').setString(levelTitle)
    for (const box of [...this.getChildByName('filters').children]) box.dispose()
    this.filter = {}
    this.sortKind = NEWEST_FIRST
  }

  // Filters and sorting

  private addFilters(division: MarketSubTypeInfo) {
    const used = filters.filter(([rows]) => division[rows].length)
    for (const [i, [rows, toFilter]] of used.entries()) {
      const choices = division[rows]
      const box = new ComboBox(
        choices.map((choice) => choice.at(-1) ?? ''),
        BOX_HEIGHT,
      )
      box.setCallback((index) => {
        this.filter = { ...this.filter, ...toFilter((choices[index] ?? []).map(Number)) }
        this.goodsUpdate()
      })
      box.setPositionX(BOX_PITCH * (i + 1 - used.length))
      this.getChildByName('filters').addChild(box)
    }
  }
  private sortBy({ arrow, dearestFirst, cheapestFirst }: (typeof prices)[number]) {
    this.sortKind = this.sortKind === cheapestFirst ? dearestFirst : cheapestFirst
    this.getChildByName(arrow).setRotation(this.sortKind === cheapestFirst ? UPWARDS : DOWNWARDS)
    this.goodsUpdate()
  }

  // Display

  private goodsUpdate() {
    this.show(gameData.marketInfo.sortBtnGoodsMessage({ ...this.filter, sortKind: this.sortKind }))
    if (this.goods.length || !this.hasSearched) return
    this.hasSearched = false
    say('暂时没有你想要的道具')
  }
  private buyGoodReturn({ data: id }: EventOf<'market_buySuccess'>) {
    const others = this.goods.filter((goods) => goods.id !== id)
    if (others.length < this.goods.length) this.show(others, false)
  }
  private show(goods: readonly MarketItemInfo[], fromStart = true) {
    this.goods = goods
    this.rows.show(goods, fromStart)
  }
  clearGoodsItem() {
    this.goods = []
    this.rows.clear()
  }
}
