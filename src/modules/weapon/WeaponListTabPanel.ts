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
 * A forging page. On its left are the equipment slots, one of them selected. Pieces can change while it is open, so
 * slots are stored as categories and their pieces are looked up each time. Subclasses must call `showList` at the end
 * of their constructor.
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

  // For subclasses

  protected abstract newRow(category: number): WeaponItemView
  /** Returns the slot that is selected at first, and again when the selected one has left the list. */
  protected abstract getDefaultCategory(): number | undefined
  /** Fills the node "detail", which is only visible if the selected slot has a piece. */
  protected abstract showPiece(piece: ItemInfo): void

  /** Returns the listed slots. By default, these are the slots with a piece. */
  protected getCategories(): readonly number[] {
    return allCategories.filter((category) => gameData.bagInfo.getEquipByPos(category))
  }

  // Selection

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

  /** Prefers slots with a piece, because the page would be empty otherwise. */
  private findFirst(categories: readonly number[]) {
    const hasPiece = (category: number) => gameData.bagInfo.getEquipByPos(category) !== undefined
    const defaultCategory = this.getDefaultCategory()
    return defaultCategory !== undefined && hasPiece(defaultCategory)
      ? defaultCategory
      : (categories.find(hasPiece) ?? defaultCategory)
  }

  /** Selects a slot. Also called when another piece is put on. */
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
