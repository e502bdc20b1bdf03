import { app, gameData } from '../../core/app'
import { getIntWithUnit } from '../../core/utils/numberTexts'
import type { ItemInfo } from '../../data/items/ItemInfo'
import type { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COLORTYPE } from '../../data/types/ColorType'
import type { DisplayProxy } from '../display/DisplayProxy'
import type { NxImageView } from '../display/NxImageView'
import { DEFAULT_FONT_SIZE, type NxLabel } from '../display/NxLabel'
import type { NxSprite } from '../display/NxSprite'
import { ImageNumberLabel } from '../number/ImageNumberLabel'
import { legibleColor } from '../text/legibleColor'
import { BaseGrid } from './BaseGrid'
import { arrowFor, BAN_ICON, wornCounterpart } from './wornCounterpart'

const COUNT_WIDTH = 74
/** Small light digits with a dark edge, and an L for "级". */
const LEVEL_STYLE = 0
const LEVEL_SCALE = 0.7
const LEVEL_WIDTH = 58
/** Distance between the stars, which go down from the upper left corner. The level is on the rest of the upper edge. */
const STAR_STEP = 15
/** Equipment with fewer stars does not glow. */
const GLOWING_STARS = 2

/** Settings of the owner, which are reset for every use of a cell. */
const defaults = {
  /** The set of buttons beside the tip. −1 = none. */
  tipBtnType: -1,
  /** False for equipment of another player. */
  isSelf: true,
  /** If true, a tap compares the item with the worn one. */
  showCompare: false,
  /** If true, a mark says whether the item is better than the worn one. */
  needCheckDuiBi: false,
  showEquipFlag: false,
  showCount: true,
  /** False if the picture stands for a whole group of items. */
  showLevel: true,
  effectEnabled: true,
}

/** Shows an item and follows its changes, or shows an item template. Create it with `app.uiFactory.newItemGrid`. */
export class ItemGrid extends BaseGrid {
  /** Free for the owner: the category of a slot. */
  slotCategory: number | undefined
  private itemInfo: ItemInfo | undefined
  private template: ItemTemplateInfo | undefined
  private settings = { ...defaults }
  private countLabel: NxLabel | undefined
  private countBoard: NxImageView | undefined
  private countColor: number | undefined
  private levelLabel: ImageNumberLabel | undefined
  private readonly stars: NxSprite[] = []
  private effect: DisplayProxy | undefined
  private shownEffectId = 0

  // What it shows

  setInfo(item: ItemInfo | undefined) {
    this.unlisten(this.itemInfo)
    this.itemInfo = item
    if (item) this.listen(item, gameData.eventTypes.common_itemInfoUpdate, this.updateView)
    this.updateView()
  }
  getItemInfo() {
    return this.itemInfo
  }

  private updateView() {
    const { itemInfo, settings } = this
    this.setTemplateInfo(itemInfo?.template)
    if (!itemInfo) this.setSelect(false)
    if (!itemInfo || settings.showCount) this.setCount(itemInfo?.count ?? -1)
    this.showPicture('comparison', settings.needCheckDuiBi ? this.comparison : undefined)
    this.showPicture('bound', itemInfo?.isBound ? 'iconNew/ui_smallLockIcon.png' : undefined)
    this.updateStars()
    this.showEquipFlag()
  }

  /** 0 = empty cell. */
  setTempInfoId(templateId: number) {
    this.setTemplateInfo(templateId ? gameData.templates.itemTemplateList.getItem(templateId) : undefined)
  }
  /** Shows a template without an item, such as a needed material or an award. */
  setTemplateInfo(template: ItemTemplateInfo | undefined) {
    this.template = template
    if (template) {
      const { resourcePaths } = app
      const frame = resourcePaths.getGoodsIconFrame(iconNumber(template))
      this.icon.showIcon(resourcePaths.getGoodsSheetPath(template.iconSheet), frame)
    } else this.icon.clearIcon()
    this.setNeedLevel((this.settings.showLevel && template?.level) || 0)
    this.setQualityFrame(template?.quality ?? 0)
    this.showEffect()
  }
  /** Returns the shown template, with or without an item. */
  getInfo() {
    return this.template
  }

  /** Whether the cell shows a piece of equipment. False for templates, because awards can contain several pieces. */
  private get isEquipment() {
    return CATEGORYTYPE.isTotalEquip(this.itemInfo?.category ?? 0)
  }

  // Count

  /** If false, hides the item's own count. Counts that the owner sets are still shown. */
  setShowCount(shown: boolean) {
    this.settings.showCount = shown
    if (!shown) this.setCount(-1)
    else if (this.itemInfo) this.setCount(this.itemInfo.count)
  }
  /** Shows a count above 1. Equipment never has one. */
  setCount(count: number, { showZero = false } = {}) {
    const isShown = !this.isEquipment && (count > 1 || (count === 0 && showZero && this.settings.showCount))
    this.setCountBg(false)
    this.writeCount(isShown ? getIntWithUnit(count) : '')
  }
  setHaveNeedCount(owned: number, needed: number) {
    const color = owned > 0 && owned >= needed ? COLORTYPE.white : legibleColor(COLORTYPE.red, COLORTYPE.white)
    this.writeCount(`${getIntWithUnit(owned)}/${getIntWithUnit(needed)}`, color)
    this.setCountBg(true)
  }
  /** Shows any text in place of the count. */
  setCountLabelStr(text: string, { board = true, fontSize = 16 } = {}) {
    this.writeCount(text, this.countColor ?? legibleColor(COLORTYPE.yellow, COLORTYPE.white), fontSize)
    if (board) this.setCountBg(true)
  }
  /** Sets the color of texts that the owner sets itself. */
  setCountLabelColor(color: number) {
    this.countColor = color
    this.countLabel?.setColor(color)
  }
  setCountBg(shown: boolean) {
    if (shown === (this.countBoard !== undefined)) return
    this.countBoard?.dispose()
    this.countBoard = shown ? app.uiFactory.newBoard('boardNew/ui_grayBoard.png', 78, 25) : undefined
    if (this.countBoard) this.addAtCenter(this.countBoard, 2, 0, -26)
  }

  private writeCount(text: string, color: number = COLORTYPE.white, fontSize = DEFAULT_FONT_SIZE) {
    if (!text) {
      this.countLabel?.dispose()
      this.countLabel = undefined
      return
    }
    if (!this.countLabel) {
      this.countLabel = app.uiFactory.newNxLabel(fontSize)
      this.countLabel.enableOutline()
      this.countLabel.setAnchorPoint(1, 0.5)
      this.addAtCenter(this.countLabel, 3, 34, -25)
    }
    const label = this.countLabel
    label.setFontSize(fontSize)
    label.setColor(color)
    label.setString(text)
    label.fitWidth(COUNT_WIDTH)
  }

  // Marks

  private setNeedLevel(level: number) {
    if (level <= 0) {
      this.levelLabel?.dispose()
      this.levelLabel = undefined
      return
    }
    if (!this.levelLabel) {
      this.levelLabel = new ImageNumberLabel()
      this.levelLabel.setType(LEVEL_STYLE, undefined, LEVEL_SCALE)
      this.levelLabel.setAnchorPoint(1, 1)
      this.addAtCenter(this.levelLabel, 10, 37, 40)
    }
    this.levelLabel.setNumber(`${level}L`)
    this.levelLabel.setScale(Math.min(LEVEL_SCALE, LEVEL_WIDTH / this.levelLabel.getTotalWidth()))
  }

  /** The mark that says whether the item is better or worse than the worn one, or for another career. */
  private get comparison() {
    const { itemInfo } = this
    if (!itemInfo || !this.isEquipment) return undefined
    const career = itemInfo.template?.career ?? 0
    if (career && career !== gameData.selfPlayerInfo.career) return BAN_ICON
    const worn = wornCounterpart(itemInfo)
    return arrowFor(worn ? itemInfo.getEquipScore() - worn.getEquipScore() : 1)
  }

  updateStars() {
    const count = this.isEquipment ? Math.max(0, this.itemInfo?.starCount ?? 0) : 0
    while (this.stars.length < count) this.stars.push(this.newStar())
    for (const star of this.stars.splice(count)) star.dispose()
  }
  private newStar() {
    const star = app.uiFactory.newNxSprite()
    star.setFrame('iconNew/ui_smallStar.png')
    this.addAtCenter(star, 99, -30, 28 - this.stars.length * STAR_STEP)
    return star
  }

  private showEquipFlag() {
    const { itemInfo, settings } = this
    const isWorn = settings.showEquipFlag && itemInfo && wornCounterpart(itemInfo)?.id === itemInfo.id
    this.showPicture('equipped', isWorn ? 'flagNew/ui_equipFlag.png' : undefined)
  }

  /** Shows or hides the lock of a cell that is not open yet. */
  setShowBigLock(shown: boolean) {
    if (shown === this.isShown('bigLock')) return
    if (shown) this.setInfo(undefined)
    this.showPicture('bigLock', shown ? 'iconNew/ui_lockBigIcon.png' : undefined)
  }

  setSelect(selected: boolean) {
    this.showPicture('selection', selected ? 'cellNew/ui_cellImg2.png' : undefined)
  }
  getSelectState() {
    return this.isShown('selection')
  }

  // Effect

  private showEffect() {
    const { effectId } = this
    if (effectId === this.shownEffectId) return
    this.shownEffectId = effectId
    this.effect?.dispose()
    const position = { x: this.centerX, y: this.centerY }
    const options = { position, container: this, depth: 3, disposeOnEnd: false }
    this.effect = effectId > 0 ? app.effectFactory.attachEffect(effectId, options) : undefined
  }
  private get effectId() {
    if (!this.getCellBgEnabled() || !this.settings.effectEnabled) return 0
    const isDull = this.isEquipment && (this.itemInfo?.starCount ?? 0) < GLOWING_STARS
    return isDull ? 0 : (this.template?.effectParams[4] ?? 0)
  }

  // Settings of the owner, used from the next refresh or tap on

  setIsSelf(isSelf: boolean) {
    this.settings.isSelf = isSelf
  }
  setTipBtnType(type: number) {
    this.settings.tipBtnType = type
  }
  setShowCompare(compares: boolean) {
    this.settings.showCompare = compares
  }
  setNeedCheckDuiBi(compares: boolean) {
    this.settings.needCheckDuiBi = compares
  }
  setIsShowLevel(shown: boolean) {
    this.settings.showLevel = shown
  }
  setIsShowEffect(shown: boolean) {
    this.settings.effectEnabled = shown
    this.showEffect()
  }
  setIsShowEquipFlag(shown: boolean) {
    this.settings.showEquipFlag = shown
    this.showEquipFlag()
  }

  override showTip() {
    const { itemInfo, template, settings } = this
    const { tipBtnType, isSelf, showCompare } = settings
    if (itemInfo && showCompare) app.tipManager.showCompareTip(itemInfo, tipBtnType, isSelf)
    else if (itemInfo) app.tipManager.showItemTip(itemInfo, tipBtnType, isSelf)
    else if (template && !showCompare) app.tipManager.showGoodsTip(template)
  }

  // Disposal

  override resetForReuse() {
    this.setInfo(undefined)
    this.settings = { ...defaults }
    this.countColor = undefined
    this.slotCategory = undefined
    super.resetForReuse()
  }
}

/** Returns the number of the icon. Icons that differ by career follow the item's own number. */
function iconNumber({ templateId, icon }: ItemTemplateInfo) {
  const differs = gameData.templates.itemTemplateList.hasCareerIcon(templateId)
  return icon + (differs ? gameData.selfPlayerInfo.career : 0)
}
