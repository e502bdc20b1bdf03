import { app, gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { say } from '../../core/say'
import { sumOf } from '../../core/utils/lists'
import type { ItemInfo } from '../../data/items/ItemInfo'
import type { HorseStrengthenTemplateInfo } from '../../data/tables/HorseStrengthenTemplateInfo'
import type { PartnerBreakTemplateInfo } from '../../data/tables/PartnerBreakTemplateInfo'
import { ALERTTYPE } from '../../data/types/AlertType'
import { ItemQuality } from '../../data/types/ColorType'
import { PROPERTYTYPE } from '../../data/types/PropertyType'
import { ExpShowView } from '../../ui/bars/ExpShowView'
import { inList, onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { HelpView } from '../../ui/inputs/HelpView'
import type { BaseModule } from '../../ui/panels/BaseModule'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import { BreakNeeds } from './BreakNeeds'
import { HundredCells } from './HundredCells'
import { levelAfter, levelAfterBreakthrough } from './previewLevel'
import type { StrengthenLayout } from './StrengthenTabPanel.layout'
import { getLastStageName, getStageName } from './stageName'

const slotNumbers = [0, 1, 2, 3, 4, 5] as const
const needNumbers = [0, 1, 2] as const
const boxNumbers = [0, 1, 2, 3] as const
const LIST_HEIGHT = 356
/** The height that the slots for a breakthrough take from the list. */
const NEEDS_HEIGHT = 52

const NOTHING_CHOSEN = '请选择强化的装备'

/** The differences between mounts and partners. */
interface StrengthenKind {
  /** The category of the first slot. The other slots follow it. */
  readonly category: number
  readonly crystal: number
  /** Bag types: the worn pieces, and the materials. */
  readonly worn: number
  readonly materials: number
  readonly help: string
  /** Stores the index of the last selection rule. */
  readonly info: { checkBoxIdx: number }
  readonly levelRow: (level: number) => HorseStrengthenTemplateInfo | undefined
  /** Returns the needs of levels that require a breakthrough. */
  readonly breakRow?: (level: number) => PartnerBreakTemplateInfo | undefined
  readonly strengthen: (piece: ItemInfo, materials: ItemInfo[], isBreakthrough: boolean) => void
}

/** Strengthens a worn piece by using up others and crystals. Some levels require a breakthrough first. */
export class StrengthenTabPanel<M extends BaseModule = BaseModule> extends NxBaseTabPanel<M, StrengthenLayout> {
  private readonly slots = slotNumbers.map((i) => {
    const grid = this.getChildByName(`cellImg${i}`).addChild(
      app.uiFactory.newItemGrid({ cellBackground: false, ownTouch: false }),
    )
    grid.setShowCount(false)
    onPress(grid.getIcon(), () => this.tapSlot(i), inList)
    return grid
  })
  private readonly pieceGrid = this.getChildByName('equipImg').addChild(app.uiFactory.newItemGrid())
  private readonly expBar = this.getChildByName('expNode').addChild(new ExpShowView(134, 23))
  private readonly cells = this.getChildByName('listViewNode').addChild(
    new HundredCells((item) => item && this.tapItem(item), 4),
  )
  private readonly needs = new BreakNeeds(
    needNumbers.map((i) => ({
      ground: this.getChildByName(`needItemBg${i}`),
      minus: this.getChildByName(`nimusIcon${i}`),
      lock: this.getChildByName(`lockImg${i}`),
      text: this.getChildByName(`itemDesc${i}`),
    })),
    () => this.showCost(),
  )
  private readonly boxes = boxNumbers.map((i) => this.getChildByName(`checkBox${i}`))
  private readonly request = new OneRequest()
  private shownState = ''
  private slot = -1
  private isBreak = false
  /** The materials to use up. Stacks are used as a whole. */
  private chosen: readonly ItemInfo[] = []

  constructor(
    place: TabPlace<M>,
    layoutName: StrengthenLayout['name'],
    private readonly kind: StrengthenKind,
  ) {
    super(place, layoutName)
    this.pieceGrid.setShowCount(false)
    this.getChildByName('tipsNode').addChild(new HelpView(kind.help))
    for (const [i, box] of this.boxes.entries()) box.setHandler(this, () => this.chooseByRule(i))
    onPress(this.getChildByName('strengthenBtn'), () => this.strengthen())
    this.shownState = this.state
    this.showWorn()
    this.slot = this.findWeakest()
    this.updateContent()
    const box = this.boxes[kind.info.checkBoxIdx]
    box?.setSelectState(true)
    if (box && !this.isBreak) this.chooseByRule(kind.info.checkBoxIdx)
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagItemsChange, this.updateView)
  }

  /** Keeps the selected materials, because auto-fight continues behind the window and brings loot. */
  private updateView() {
    const { state, isBreak } = this
    if (state === this.shownState) return
    this.shownState = state
    const selected = isBreak ? this.needs.items : this.chosen
    this.request.answered()
    this.showWorn()
    this.updateContent()
    if (this.isBreak !== isBreak) return
    for (const item of selected) if (this.materials.includes(item)) this.tapItem(item)
  }

  /** Differs whenever a piece or material has changed. */
  private get state() {
    const { worn, materials } = this.kind
    const items = [worn, materials].flatMap((bagType) => gameData.bagInfo.bagLists[bagType] ?? [])
    return items.map(({ id, count, qhLevel, totalProgress }) => [id, count, qhLevel, totalProgress]).join()
  }

  // Worn pieces

  private get piece() {
    return this.slots[this.slot]?.getItemInfo()
  }
  private showWorn() {
    const { category, worn } = this.kind
    for (const i of slotNumbers) {
      const piece = gameData.bagInfo.getBodyEquipByTypeAndId(worn, category + i)
      this.slots[i]?.setInfo(piece)
      const level = piece?.qhLevel ?? 0
      this.getChildByName(`cellNameBgr${i}`).setVisible(level > 0)
      this.getChildByName(`equipStageName${i}`).setString(getStageName(level))
    }
  }
  /** Returns the first slot with the lowest level, or −1 if nothing is worn. */
  private findWeakest() {
    const levels = this.slots.map((grid) => grid.getItemInfo()?.qhLevel ?? Number.POSITIVE_INFINITY)
    const lowest = Math.min(...levels)
    return Number.isFinite(lowest) ? levels.indexOf(lowest) : -1
  }
  private tapSlot(index: number) {
    if (index === this.slot) app.tipManager.showItemTip(this.piece)
    this.slot = index
    this.updateContent()
  }

  /** Shows the selected piece and clears the selected materials. */
  private updateContent() {
    const { piece, kind } = this
    const level = piece?.qhLevel ?? 0
    const next = piece && kind.levelRow(level + 1)
    const breakRow = next && piece.totalProgress >= next.allExp ? kind.breakRow?.(next.level) : undefined
    this.isBreak = breakRow !== undefined
    for (const [i, grid] of this.slots.entries()) grid.setSelect(i === this.slot)
    this.pieceGrid.setInfo(piece)
    this.getChildByName('equipName').setString(piece?.getName() ?? NOTHING_CHOSEN)
    this.getChildByName('expNode').setVisible(next !== undefined)
    if (next) this.expBar.setNum(piece.progressValue, next.exp)
    this.showProperties(piece)
    this.needs.require(breakRow && (breakRow.breakItems[this.slot] ?? []))
    this.showMaterials()
    this.choose([])
  }
  /** Shows the attributes at the present level. */
  private showProperties(piece: ItemInfo | undefined) {
    const properties = piece && this.kind.levelRow(piece.qhLevel)?.getPropertyByCategoryId(piece.category)
    this.getChildByName('bgImg2').setVisible(properties !== undefined)
    for (const [i, name] of (['propertyLabel1', 'propertyLabel2'] as const).entries()) {
      const property = properties?.[i]
      this.getChildByName(name).setString(
        property ? `${PROPERTYTYPE.getPropertyName(property.id)}：${property.value}` : '',
      )
    }
    this.getChildByName('propertyLabel1').setPositionY(
      this.getChildByName('bgImg2').height * (properties?.[1] ? 0.7 : 0.5),
    )
  }

  // Materials

  private get materials() {
    return gameData.bagInfo.bagLists[this.kind.materials] ?? []
  }
  private showMaterials() {
    const { isBreak, piece, materials } = this
    const lift = isBreak ? NEEDS_HEIGHT : 0
    const isFitting = (item: ItemInfo) => item.category === piece?.category && this.needs.isWanted(item)
    this.cells.setHeight(LIST_HEIGHT - lift)
    this.cells.setPositionY(lift)
    this.cells.setItems(isBreak ? materials.filter(isFitting) : materials)
    this.getChildByName('bgImg4').setPositionY(this.getChildByName('listViewNode').y + lift - 5)
    this.getChildByName('tipsIcon').setVisible(isBreak)
    for (const box of this.boxes) box.setVisible(!isBreak)
  }

  private tapItem(item: ItemInfo) {
    if (this.isBreak) {
      if (this.cells.isMarked(item)) app.tipManager.showItemTip(item)
      this.cells.mark([item])
      this.needs.place(item)
      this.showCost()
    } else if (this.chosen.includes(item)) this.choose(this.chosen.filter((other) => other !== item))
    else this.choose([...this.chosen, item])
  }
  private choose(items: readonly ItemInfo[]) {
    this.chosen = items
    this.cells.mark(items)
    this.expBar.setPreviewNum(sumOf(items, ({ smeltWorth }) => smeltWorth))
    this.showCost()
  }

  /** Ticking a box replaces the selected materials. Unticking it clears them. */
  private chooseByRule(index: number) {
    this.kind.info.checkBoxIdx = index
    for (const [i, box] of this.boxes.entries()) if (i !== index) box.setSelectState(false)
    const rule = [this.isSpare, this.isCrystal, upTo(ItemQuality.blue), upTo(ItemQuality.purple)][index]
    this.choose(rule && this.boxes[index]?.getSelectState() ? this.materials.filter(rule) : [])
  }
  /** Whether the piece is no better than the worn one in the same slot. */
  private readonly isSpare = (item: ItemInfo) => {
    const worn = this.slots[item.category - this.kind.category]?.getItemInfo()
    return worn !== undefined && item.getEquipScore() <= worn.getEquipScore() && upTo(ItemQuality.purple)(item)
  }
  private readonly isCrystal = (item: ItemInfo) => item.category === this.kind.crystal

  // Strengthening

  private showCost() {
    const button = this.getChildByName('strengthenBtn')
    button.setCaption(this.isBreak ? '突破' : '强化')
    setNxBtnEnabled(button, !this.isBreak || this.needs.areMet)
    this.getChildByName('strengthenCount').setString(this.stageText)
  }
  /** The present level and the level after strengthening. */
  private get stageText() {
    const { piece, kind } = this
    if (!piece) return ''
    const { qhLevel: level, totalProgress: total } = piece
    if (!kind.levelRow(level + 1)) return getLastStageName(level)
    const reach = (level: number) => (kind.breakRow?.(level) ? undefined : kind.levelRow(level)?.allExp)
    const gains = this.chosen.flatMap((item) => Array<number>(item.count).fill(gainOf(item)))
    const preview = this.isBreak ? levelAfterBreakthrough(level, total, reach) : levelAfter(level, total, gains, reach)
    return `${level ? getStageName(level) : '无'}->${getStageName(preview)}`
  }

  private strengthen() {
    const items = this.isBreak ? this.needs.items : this.chosen
    if (!items.length) return say('请选择材料')
    if (this.isBreak || items.every(upTo(ItemQuality.purple))) return this.send(items)
    const text = '[0xff0000]强化材料中包含橙色及以上品质装备！[-]\n               是否继续强化？'
    const remindKey = app.alertRemindKeys.PARTNERSTRENGTHEN
    const okHandler = () => this.chosen.length && this.send(this.chosen)
    gameData.getAlert().show(ALERTTYPE.strengthen, text, { title: '强化提示', remindKey, okHandler })
  }
  private send(items: readonly ItemInfo[]) {
    const { piece } = this
    if (!piece) return say(NOTHING_CHOSEN)
    this.request.send(() => this.kind.strengthen(piece, [...items], this.isBreak))
  }
}

const upTo = (quality: number) => (item: ItemInfo) => item.getQuality() <= quality
/** The experience that a single item of a stack brings. */
const gainOf = (item: ItemInfo) => item.template?.smelterExp ?? 0
