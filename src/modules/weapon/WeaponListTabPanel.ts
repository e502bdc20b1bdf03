import { gameData } from '../../core/app'
import { say } from '../../core/say'
import type { ItemInfo } from '../../data/items/ItemInfo'
import type { Layout, LayoutElement } from '../../ui/layout/layout'
import { RowList } from '../../ui/lists/RowList'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { scrollToRow } from '../../ui/scroll/scrollToRow'
import type { WeaponItemView } from './WeaponItemView'
import type { WeaponModule } from './WeaponModule'

type PageLayout = Layout<{
  scrollLayer__1: LayoutElement<'tileContainer'>
  detail: LayoutElement<'node'>
  txtNone: LayoutElement<'label'>
}>

/** Weapon, off-hand, armour from the head down, jewellery. */
export const allCategories = [10, 9, 5, 4, 3, 2, 1, 8, 7, 6]

/**
 * A forging page: on its left the places for equipment, one of which is chosen. Pieces may change while it is open, so a
 * place is known by its category, and its piece is asked for each time. Subclasses end their constructor with `showList`.
 */
export abstract class WeaponListTabPanel<L extends PageLayout> extends NxBaseTabPanel<WeaponModule, L> {
  private readonly list = new RowList(
    this.getChildByName('scrollLayer__1'),
    (category: number) => this.newRow(category),
    (category) => this.onRowTap(category),
  )
  private shownCategories: readonly number[] = []
  private shownPiece: ItemInfo | undefined

  constructor(place: TabPlace<WeaponModule>, layoutName: L['name']) {
    super(place, layoutName)
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagUpdate, this.onBagUpdate)
  }

  // What a page says about itself

  protected abstract newRow(category: number): WeaponItemView
  /** The place that is chosen first, and again when the chosen one has left the list. */
  protected abstract getDefaultCategory(): number | undefined
  /** Fills "detail", which shows only while the chosen place has a piece. */
  protected abstract showPiece(piece: ItemInfo): void

  /** Those with a piece, unless a page shows others too. */
  protected getCategories(): readonly number[] {
    return allCategories.filter((category) => gameData.bagInfo.getEquipByPos(category))
  }

  // What is chosen

  protected get category() {
    return this.list.chosen
  }
  protected get piece() {
    return this.category === undefined ? undefined : gameData.bagInfo.getEquipByPos(this.category)
  }

  protected showList() {
    const before = this.category
    const categories = this.getCategories()
    this.shownCategories = categories
    this.list.show(categories)
    this.getChildByName('txtNone').setVisible(!categories.length)
    const category = before !== undefined && categories.includes(before) ? before : this.findFirst(categories)
    this.select(category)
    scrollToRow(this.getChildByName('scrollLayer__1'), categories.indexOf(category ?? 0) + 1, categories.length)
  }

  /** A page without a piece would be empty. */
  private findFirst(categories: readonly number[]) {
    const hasPiece = (category: number) => gameData.bagInfo.getEquipByPos(category) !== undefined
    const usual = this.getDefaultCategory()
    return usual !== undefined && hasPiece(usual) ? usual : (categories.find(hasPiece) ?? usual)
  }

  /** By a tap, by the page itself, and again when another piece is worn there. */
  protected select(category: number | undefined) {
    this.list.choose(category)
    this.updateView()
  }
  protected updateView() {
    const { piece } = this
    this.shownPiece = piece
    this.getChildByName('detail').setVisible(piece !== undefined)
    if (piece) this.showPiece(piece)
  }
  private onRowTap(category: number) {
    if (gameData.bagInfo.getEquipByPos(category)) this.select(category)
    else say('当前部位没有装备!')
  }

  private onBagUpdate() {
    if (this.getCategories().join() !== this.shownCategories.join()) this.showList()
    else if (this.piece !== this.shownPiece) this.select(this.category)
  }
}
