import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { onPress } from '../../ui/display/onPress'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { NxCategoryList } from '../../ui/scroll/NxCategoryList'
import { askIfBound } from './askIfBound'
import { BaseComposePanel } from './BaseComposePanel'
import { ComposeCategoryItem1 } from './ComposeCategoryItem1'
import { ComposeCategoryItem4 } from './ComposeCategoryItem4'
import type { ComposeModule } from './ComposeModule'
import { ComposeSlot } from './ComposeSlot'
import type { composeEquipPanel } from './EquipCommonComposePanel.layout'
import { EquipSelectView } from './EquipSelectView'
import { equipGrades, recipeOf } from './equipGrades'
import { freePieces } from './freePieces'
import { RecipeCells } from './RecipeCells'

const { composeChangQiang, composeZhongPao, composeGongShou } = PANELTABTYPE
/** In the order of the careers. */
const tabs: readonly number[] = [composeChangQiang, composeZhongPao, composeGongShou]
const slotNumbers = [1, 2, 3, 4, 5] as const

/** Combines equipment of a career into better pieces. More pieces improve the chance. */
export class EquipCommonComposePanel extends BaseComposePanel<typeof composeEquipPanel> {
  private readonly cells = new RecipeCells(
    [this.getChildByName('materialCell1'), this.getChildByName('materialCell2')],
    this.getChildByName('previewCell'),
  )
  private readonly slots = slotNumbers.map((number, index) => this.newSlot(number, index))
  private readonly partsView = this.getChildByName('partsPos').addChild(
    new EquipSelectView((partType) => this.choosePart(partType)),
  )
  private row: ComposeCategoryItem4 | undefined
  /** The selected part stays when the player switches grades. */
  private partType = 1

  constructor(place: TabPlace<ComposeModule>) {
    super(place, 'composeEquipPanel.ExportJson')
    this.getChildByName('composeLayer').setVisible(false)
    onPress(this.getChildByName('onKeyBtn'), () => this.fill())
    onPress(this.getChildByName('composeBtn'), () => this.composePieces())
    onPress(this.getChildByName('tipsBtn'), () => {
      if (this.recipe) this.module.controller.showComposeTipPanel(this.recipe)
    })
    this.listen(app.eventBus, gameData.eventTypes.compose_selectItem, ({ data: [selectionId, slotIndex, item] }) => {
      if (selectionId === this.tabId) this.slots[slotIndex]?.put(item)
    })
    this.listGrades()
  }
  private newSlot(number: (typeof slotNumbers)[number], index: number) {
    return this.keep(
      new ComposeSlot(
        this.getChildByName(`itemCell${number}`),
        this.getChildByName(`itemLabel${number}`),
        this.getChildByName(`removeIcon${number}`),
        {
          choose: () => this.module.controller.showComposeSelectPanel(this.tabId, index, this.isWanted),
          changed: () => this.showRate(),
        },
      ),
    )
  }

  // Choosing a recipe

  private listGrades() {
    const categories = equipGrades(tabs.indexOf(this.tabId) + 1)
    const list = new NxCategoryList(
      246,
      547,
      ComposeCategoryItem1,
      ComposeCategoryItem4,
      categories.map(({ name }) => name),
      categories.map(({ grades }) => grades),
    )
    list.setCanClickSelected(true)
    this.getChildByName('listLayer').addChild(list)
    this.listen(list, gameData.eventTypes.UI_categoryList_select, () => this.selectGrade(list.getSelectItem()))
    list.setSelect(0, 0)
  }

  /** Shows the grade as the player left it. A tap on the open grade returns to its parts. */
  private selectGrade(row: ComposeCategoryItem4 | undefined) {
    const showsRecipe = row !== this.row && row?.showsRecipe
    this.row = row
    if (showsRecipe) this.choosePart(this.partType)
    else this.showParts()
  }
  private showParts() {
    const { row } = this
    if (!row) return
    row.showsRecipe = false
    this.partsView.showGrade(row.info)
    this.partsView.setVisible(true)
    this.getChildByName('composeLayer').setVisible(false)
  }
  choosePart(partType: number) {
    const { row } = this
    const recipe = row && recipeOf(row.info, partType)
    if (!recipe) return this.showParts()
    this.partType = partType
    row.showsRecipe = true
    this.partsView.setVisible(false)
    this.getChildByName('composeLayer').setVisible(true)
    if (recipe === this.recipe) return
    this.recipe = recipe
    this.empty()
    this.updateView()
  }

  // Materials

  protected updateView() {
    const { recipe } = this
    if (!recipe) return
    this.cells.show(recipe)
    for (const [i, slot] of this.slots.entries()) {
      slot.check()
      slot.setOpen(i < recipe.maxEquip)
    }
    const isMoreBetter = recipe.maxEquip > recipe.minEquip
    this.getChildByName('tipsIcon').setVisible(isMoreBetter)
    this.getChildByName('tipsLabel').setVisible(isMoreBetter)
    this.showRate()
  }
  private showRate() {
    const rate = this.cells.isComplete ? this.recipe?.getRateByEquipCount(this.pieces.length) : 0
    this.getChildByName('successPerLabel').setString(`${rate ?? 0}%`)
  }

  private get pieces() {
    return this.slots.flatMap(({ item }) => item ?? [])
  }
  private readonly isWanted = ({ templateId, starCount }: ItemInfo) =>
    this.recipe?.needEquips.some(([neededId, stars]) => neededId === templateId && stars === starCount) ?? false

  private empty() {
    for (const slot of this.slots) slot.put(undefined)
  }
  /** Fills the free slots, with unbound pieces first. */
  fill() {
    const freeSlots = this.slots.slice(0, this.recipe?.maxEquip).filter(({ item }) => !item)
    const pieces = freePieces(this.isWanted).slice(0, freeSlots.length)
    if (!pieces.length) return say('背包暂无需求装备')
    for (const [i, piece] of pieces.entries()) freeSlots[i]?.put(piece)
  }

  private composePieces() {
    // Pieces may have left the bag just now.
    this.updateView()
    const { cells, pieces, recipe } = this
    if (!recipe) return
    if (!cells.isComplete || pieces.length < recipe.minEquip) return say('材料不足，无法合成')
    const isBound = cells.isBound || pieces.some((piece) => piece.isBound)
    const pieceIds = pieces.map(({ id }) => id)
    askIfBound(isBound, '合成物品为[0xFF0000]绑定物品[-]，是否继续合成', () =>
      gameData.bagInfo.composeRequest.send(() => app.selfDataMessageSender.sendCompose(recipe.id, pieceIds)),
    )
  }
  protected onComposed() {
    this.empty()
    this.updateView()
  }

  override hide() {
    super.hide()
    this.empty()
  }
}
