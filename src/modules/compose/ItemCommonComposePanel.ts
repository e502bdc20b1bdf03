import { app, gameData } from '../../core/app'
import { say } from '../../core/say'
import type { ComposeTemplateInfo } from '../../data/tables/ComposeTemplateInfo'
import { COLORTYPE } from '../../data/types/ColorType'
import { MONEYTYPE } from '../../data/types/MoneyType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { onPress } from '../../ui/display/onPress'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { NxCategoryList } from '../../ui/scroll/NxCategoryList'
import { askIfBound } from './askIfBound'
import { BaseComposePanel } from './BaseComposePanel'
import { ComposeCategoryItem1 } from './ComposeCategoryItem1'
import { ComposeCategoryItem2 } from './ComposeCategoryItem2'
import type { ComposeModule } from './ComposeModule'
import type { composeCommonPanel } from './ItemCommonComposePanel.layout'
import { RecipeCells } from './RecipeCells'

/** In the order of the groups in the table. */
const tabs: readonly number[] = [PANELTABTYPE.composeItem, PANELTABTYPE.composeStone, PANELTABTYPE.composeSuit]

const MATERIAL_PITCH = 110
const ICON_GAP = 5
/** Frames before the first request of a series. */
const FIRST_PAUSE = 5
/** Frames between an answer and the next request. */
const PAUSE = 30
const AWAITS_ANSWER = Number.POSITIVE_INFINITY

/** Makes tickets, tokens, gems and stones: one at a time, or until the materials run out. */
export class ItemCommonComposePanel extends BaseComposePanel<typeof composeCommonPanel> {
  private readonly needCells = (['materialCell1', 'materialCell2', 'materialCell3', 'materialCell4'] as const).map(
    (name) => this.getChildByName(name),
  )
  private readonly cells = new RecipeCells(this.needCells, this.getChildByName('previewCell'))
  /** Frames until the next request of a series. `undefined` without a series. */
  private pause: number | undefined

  constructor(place: TabPlace<ComposeModule>) {
    super(place, 'composeCommonPanel.ExportJson')
    this.getChildByName('costIcon').setFrame(app.resourcePaths.getMoneyIconPath(MONEYTYPE.tongBi) ?? '')
    onPress(this.getChildByName('composeBtn'), () => this.composeOnce())
    onPress(this.getChildByName('onKeyBtn'), () => (this.pause === undefined ? this.startRun() : this.stopRun()), {
      ignoresSecondTap: true,
    })
    this.listen(gameData.selfPlayerInfo.moneyInfo, gameData.eventTypes.playerInfo_moneyUpdate, this.updateView)
    this.listRecipes()
  }

  private listRecipes() {
    const categories = recipesOf(this.tabId)
    const list = new NxCategoryList(
      246,
      547,
      ComposeCategoryItem1,
      ComposeCategoryItem2<ComposeTemplateInfo>,
      categories.map(({ name }) => name),
      categories.map(({ recipes }) => recipes),
    )
    this.getChildByName('listLayer').addChild(list)
    this.listen(list, gameData.eventTypes.UI_categoryList_select, () => this.select(list.getSelectItem()?.info))
    const own = categories.findIndex(({ type }) => type === ownSuitStone())
    list.setSelect(Math.max(0, own), 0)
  }

  private select(recipe: ComposeTemplateInfo | undefined) {
    if (recipe === this.recipe) return
    this.stopRun()
    this.recipe = recipe
    this.updateView()
  }

  protected updateView() {
    const { recipe } = this
    if (!recipe) return
    this.cells.show(recipe)
    const count = Math.min(recipe.needItems.length, this.needCells.length)
    const { x: middle } = this.getChildByName('arrow')
    for (const [i, cell] of this.needCells.entries()) {
      cell.setPositionX(middle + (i - (count - 1) / 2) * MATERIAL_PITCH)
    }
    const cost = this.getChildByName('costLabel')
    const icon = this.getChildByName('costIcon')
    cost.setColor(this.canPay ? COLORTYPE.brown : COLORTYPE.red)
    cost.setString(recipe.copperCost)
    icon.setPositionX(cost.x + cost.width + ICON_GAP)
  }

  private get canPay() {
    const { moneyInfo } = gameData.selfPlayerInfo
    return moneyInfo.hasEnoughMoney(MONEYTYPE.tongBi, this.recipe?.copperCost ?? 0)
  }
  /** Why the recipe cannot be made now, or `undefined`. */
  private get refusal() {
    if (!this.canPay) return '铜币不足'
    return this.cells.isComplete ? undefined : '材料不足'
  }

  private composeOnce() {
    const { recipe, cells, refusal } = this
    if (!recipe) return
    if (refusal) return say(refusal)
    askIfBound(cells.isBound, '合成物品为[0xFF0000]绑定物品[-]，是否继续合成？', () =>
      gameData.bagInfo.composeRequest.send(() => app.selfDataMessageSender.sendCompose(recipe.id)),
    )
  }

  // Series of requests without further questions

  private startRun() {
    const { recipe, refusal } = this
    if (!recipe) return
    if (refusal) return say(refusal)
    this.pause = FIRST_PAUSE
    this.getChildByName('onKeyBtn').setCaption('停止')
    this.everyFrame(this.continueRun)
  }
  private stopRun() {
    if (this.pause === undefined) return
    this.pause = undefined
    this.getChildByName('onKeyBtn').setCaption('一键合成')
    app.ticker.removeFrameCallback(this.continueRun, this)
  }
  private continueRun(_seconds: number, frames: number) {
    if (this.pause) {
      this.pause = Math.max(0, this.pause - frames)
      return
    }
    if (!this.recipe || this.refusal) return this.stopRun()
    this.pause = AWAITS_ANSWER
    app.selfDataMessageSender.sendCompose(this.recipe.id)
  }

  protected onComposed() {
    this.updateView()
    if (this.pause !== undefined) this.pause = PAUSE
  }

  override hide() {
    super.hide()
    this.stopRun()
  }
}

/** Returns the recipes of a tab at the player's level, grouped by type. */
function recipesOf(tabId: number) {
  const { composeTemplateList: list } = gameData.templates
  const tab = tabs.indexOf(tabId)
  const types = list.typeGroups[tab] ?? []
  return types
    .map((type, i) => ({
      type,
      name: list.typeNames[tab]?.[i] ?? '',
      recipes: (list.getType(type) ?? []).filter(({ showLevel }) => showLevel <= gameData.selfPlayerInfo.level),
    }))
    .filter(({ recipes }) => recipes.length)
}

/** The recipe type of the suit stone for the own career. */
function ownSuitStone() {
  const { changQiangSuitStone, zhongPaoSuitStone, gongShouSuitStone } = gameData.templates.composeTemplateList
  return [changQiangSuitStone, zhongPaoSuitStone, gongShouSuitStone][gameData.selfPlayerInfo.career - 1]
}
