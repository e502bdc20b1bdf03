import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { say } from '../../core/say'
import { SuitInfo } from '../../data/forge/SuitInfo'
import type { ItemInfo } from '../../data/items/ItemInfo'
import { HIGHEST_SUIT, LOWEST_SUIT_GRADE } from '../../data/items/itemRefusals'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import { COLORTYPE } from '../../data/types/ColorType'
import { FIGURETYPE } from '../../data/types/FigureType'
import { onPress } from '../../ui/display/onPress'
import { setNxBtnEnabled } from '../../ui/display/setNxBtnEnabled'
import { CellCompareView } from '../../ui/grids/CellCompareView'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { RichLabel } from '../../ui/text/RichLabel'
import { gainText } from '../../ui/tips/propertyTexts'
import { WeaponListTabPanel } from './WeaponListTabPanel'
import type { WeaponModule } from './WeaponModule'
import { WeaponSuitItemView } from './WeaponSuitItemView'
import type { weaponSuitPanel } from './WeaponSuitTabPanel.layout'
import { WeaponSuitUpEffect } from './WeaponSuitUpEffect'

/** Armour from the head down, jewellery. */
const categories = [5, 4, 3, 2, 1, 8, 7, 6]
const FIRST_SUIT = 1
const MAX_TIERS = 3
const needCells = ['needCell0', 'needCell1', 'needCell2'] as const
/** The cells that are used for one, two or three materials. */
const cellsFor: Readonly<Record<number, readonly number[]>> = { 1: [1], 2: [0, 2], 3: [0, 1, 2] }
/** The number of pieces stands before the first gain, so that all gains are aligned. */
const GAIN = { firstX: 855, x: 928, y: 534, step: 32, width: 220, depth: 11 }
/** Distance from the plate with the bonuses to the foot of the light. */
const LIGHT = { left: 335, below: 150 }

/** Forges worn pieces into a suit: first the 侠客 suit, then the 宗师 suit. */
export class WeaponSuitTabPanel extends WeaponListTabPanel<typeof weaponSuitPanel> {
  private readonly grid = this.getChildByName('cell').addChild(app.uiFactory.newItemGrid())
  private readonly needs = needCells.map((name) => this.getChildByName(name).addChild(new CellCompareView()))
  private gains: RichLabel[] = []
  private targetLv = FIRST_SUIT
  /** The suit level of the piece when it was last shown. */
  private shownLv = 0
  private light: WeaponSuitUpEffect | undefined

  constructor(place: TabPlace<WeaponModule>) {
    super(place, 'weaponSuitPanel.ExportJson')
    onPress(this.getChildByName('btnDo'), () => this.forge())
    onPress(this.getChildByName('btnTarget'), () => this.switchTarget())
    const first = gameData.bagInfo.getEquipByPos(this.getDefaultCategory())
    this.targetLv = Math.min((first?.suitLv ?? 0) + 1, HIGHEST_SUIT)
    this.showList()
    this.listen(app.eventBus, gameData.eventTypes.weapon_suit_up, this.suitLvAdd)
    this.listen(gameData.bagInfo, gameData.eventTypes.common_bagItemsChange, this.updateView)
  }

  // List

  protected override getCategories() {
    return categories
  }
  protected newRow = (category: number) => new WeaponSuitItemView(category, this.targetLv)

  /** Returns the first slot whose piece can be forged now. */
  protected getDefaultCategory() {
    const canForge = (category: number) => {
      const piece = gameData.bagInfo.getEquipByPos(category)
      return piece !== undefined && piece.suitLv < HIGHEST_SUIT && piece.canSuitUp(piece.suitLv + 1)
    }
    return categories.find(canForge) ?? CATEGORYTYPE.TOUKUI
  }

  /** Adapts the target to the piece. A piece of the 侠客 suit that cannot be forged yet keeps the present target. */
  protected override select(category: number | undefined) {
    const piece = gameData.bagInfo.getEquipByPos(category ?? 0)
    if (piece?.suitLv === 0) this.targetLv = FIRST_SUIT
    else if (piece?.suitLv === HIGHEST_SUIT || piece?.canSuitUp(HIGHEST_SUIT)) this.targetLv = HIGHEST_SUIT
    this.showTarget()
    super.select(category)
  }
  private switchTarget() {
    this.targetLv = this.targetLv === FIRST_SUIT ? HIGHEST_SUIT : FIRST_SUIT
    this.showTarget()
    this.updateView()
  }
  private showTarget() {
    const isFirst = this.targetLv === FIRST_SUIT
    const button = this.getChildByName('btnTarget')
    button.setFrame(isFirst ? 'btnNew/ui_btn17.png' : 'btnNew/ui_btn2_2.png')
    button.setCaption(isFirst ? '侠客套装' : '宗师套装', undefined, isFirst ? COLORTYPE.white : COLORTYPE.button1)
    for (const row of this.getChildByName('scrollLayer__1').getItems()) {
      if (row instanceof WeaponSuitItemView) row.setDefaultLv(this.targetLv)
    }
  }

  // Piece

  protected showPiece(piece: ItemInfo) {
    const suit = new SuitInfo(piece.category)
    // The table has suits for jewellery of every stage.
    const isHighEnough = piece.getPinjie() >= LOWEST_SUIT_GRADE
    const needed = isHighEnough ? suit.getSuitEquipTemplateInfo(this.targetLv) : undefined
    this.shownLv = piece.suitLv
    this.grid.setInfo(piece)
    this.getChildByName('txtName').setString((needed ?? this.getFirstSuit(suit))?.suitName ?? '')
    this.getChildByName('txtEarly').setVisible(!needed)
    setNxBtnEnabled(this.getChildByName('btnDo'), needed !== undefined)
    this.showTiers(suit)
    this.showNeeds(piece.suitLv === this.targetLv - 1 ? needed?.itemList : undefined)
  }

  /** Returns the suit that pieces of lower stages could reach. */
  private getFirstSuit({ categoryId }: SuitInfo) {
    const { selfPlayerInfo, templates } = gameData
    return templates.suitEquipTemplateList.getInfo(this.targetLv, categoryId, LOWEST_SUIT_GRADE, selfPlayerInfo.career)
  }
  /** Shows the bonuses for numbers of worn pieces. Active ones are green. */
  private showTiers(suit: SuitInfo) {
    for (const gain of this.gains.splice(0)) gain.dispose()
    const { targetLv } = this
    const stage = Math.max(LOWEST_SUIT_GRADE, suit.getStage())
    const { suitLevelTemplateList } = gameData.templates
    const tiers = suitLevelTemplateList.getLstByType(suit.getType(), targetLv, stage).slice(0, MAX_TIERS)
    const worn = gameData.bagInfo.getSuitTotalLvByType(suit.categoryId, targetLv, stage)
    this.getChildByName('txtNum').setString(`${worn}/${tiers.at(-1)?.maximum ?? 0}`)
    for (const { minimum, propertyLst } of tiers) {
      const color = worn >= minimum ? COLORTYPE.greenStr : COLORTYPE.grayWhiteStr
      for (const [i, property] of propertyLst.entries()) {
        const text = `${i ? '' : `【${minimum}件】`}${gainText(property)}`
        this.addGain(`[${color}]${text}[-]`, i ? GAIN.x : GAIN.firstX)
      }
    }
  }
  private addGain(text: string, x: number) {
    const gain = app.uiFactory.newRichLabel(GAIN.width, text, COLORTYPE.green, 20)
    this.getChildByName('detail').addChild(gain, GAIN.depth)
    gain.setPosition(x, GAIN.y - this.gains.length * GAIN.step)
    this.gains.push(gain)
  }

  /** Locks cells without a material. */
  private showNeeds(items: readonly (readonly number[])[] = []) {
    const places = cellsFor[items.length] ?? []
    for (const [i, cell] of this.needs.entries()) {
      const [templateId, count = 0] = items[places.indexOf(i)] ?? []
      cell.setShowBigLock(templateId === undefined)
      if (templateId !== undefined) cell.setInfo(templateId, count)
    }
  }

  // Actions

  private forge() {
    const { piece, targetLv } = this
    if (!piece) return
    const { id, suitLv } = piece
    if (suitLv === HIGHEST_SUIT) say('已经为宗师装备!')
    else if (suitLv !== targetLv - 1) say(suitLv ? '已经为侠客装备' : '请先打造侠客装备!')
    else if (piece.canSuitUp(targetLv, true)) {
      gameData.furnaceInfo.suitRequest.send(() => app.selfDataMessageSender.sendSuitUp(id))
    }
  }

  /** The event only names the category and also comes for pieces in the bag, so compare the levels. */
  private suitLvAdd({ data: category }: EventOf<'weapon_suit_up'>) {
    if (category !== this.category || (this.piece?.suitLv ?? 0) <= this.shownLv) return
    this.light?.dispose()
    this.light = this.addChild(new WeaponSuitUpEffect(() => this.showBlowUpEffect()))
    const { x, y } = this.getChildByName('infoBack1')
    this.light.setPosition(x - LIGHT.left, y - LIGHT.below)
  }
  private showBlowUpEffect() {
    this.light?.dispose()
    this.light = undefined
    const container = this.getChildByName('cell')
    app.effectFactory.attachEffect(FIGURETYPE.STRENGTH_ING, { container, position: { x: 43, y: 43 }, depth: 11 })
  }
}
