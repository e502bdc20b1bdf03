import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import type { LongWenBase } from '../../data/forge/LongWenBase'
import { ItemInfo } from '../../data/items/ItemInfo'
import type { ActivityRankAwardTemplateInfo } from '../../data/tables/ActivityRankAwardTemplateInfo'
import type { FashionTemplateInfo } from '../../data/tables/FashionTemplateInfo'
import type { ItemTemplateInfo } from '../../data/tables/ItemTemplateInfo'
import type { SkillTemplateInfo } from '../../data/tables/SkillTemplateInfo'
import type { TitleTemplateInfo } from '../../data/tables/TitleTemplateInfo'
import { CATEGORYTYPE } from '../../data/types/CategoryType'
import type { Point } from '../../platform/engine/EngineNode'
import { BattlePowerTip } from '../bars/BattlePowerTip'
import { wornCounterpart } from '../grids/wornCounterpart'
import type { BasePanel } from '../panels/BasePanel'
import type { PanelOptions } from '../panels/LayerManager'
import { DropBagTip } from './DropBagTip'
import { FacePickerPanel } from './FacePickerPanel'
import { FloatMessageManager } from './FloatMessageManager'
import { FunctionTip } from './FunctionTip'
import { CompareTip } from './items/CompareTip'
import { EquipTip } from './items/EquipTip'
import { GoodsItemTip } from './items/GoodsItemTip'
import { TIPPLACE } from './items/itemActions'
import { isKnown } from './items/KnownItem'
import { MoneyNotEnoughTip } from './MoneyNotEnoughTip'
import { PlayerMenuTip } from './PlayerMenuTip'
import type { FunctionInfo } from './playerActions'
import type { MenuTarget } from './playerMenu'
import { HuanHuaPropertyTip } from './properties/HuanHuaPropertyTip'
import { LevelAddTip } from './properties/LevelAddTip'
import { NeiDanTip } from './properties/NeiDanTip'
import { TitlePropertyTip } from './properties/TitlePropertyTip'
import { TitleTip } from './properties/TitleTip'
import { ShopTip, type ShopTipData } from './ShopTip'
import { SkillLevelTip } from './skills/SkillLevelTip'
import { SkillTip } from './skills/SkillTip'
import { TextTip } from './TextTip'

/** Opens the detail popups of items, skills, titles and players. Only one tip is open at a time. */
export class TipManager {
  readonly floatMessages = new FloatMessageManager()
  private currentTip: BasePanel | undefined
  /** Can be open together with a tip. */
  private moneyNotEnoughTip: MoneyNotEnoughTip | undefined
  private battlePowerTip: BattlePowerTip | undefined

  addListeners() {
    app.eventBus.addEventListener(gameData.eventTypes.global_panelDisposed, this.onPanelDisposed, this)
    app.eventBus.addEventListener(gameData.eventTypes.playerInfo_selfInfoUpdate, this.onSelfInfo, this)
  }

  /** Opens a tip, which must have its content already, and closes the previous one. */
  open(tip: BasePanel, options?: PanelOptions) {
    this.hide()
    this.currentTip = tip
    app.layerManager.addPanel(tip, options)
  }

  hide() {
    this.currentTip?.dispose()
    this.currentTip = undefined
  }

  // Items. `place` is one of `TIPPLACE` and determines the actions beside the tip.

  /** `isSelf` is false for equipment of another player. */
  showItemTip(item: ItemInfo | undefined, place: number = TIPPLACE.none, isSelf = true) {
    if (!isKnown(item)) return
    const isEquip = CATEGORYTYPE.isTotalEquip(item.template.category)
    this.open(isEquip ? new EquipTip(item, place, isSelf) : new GoodsItemTip(item, place))
  }
  /** Shows equipment beside the worn piece of the same slot. */
  showCompareTip(item: ItemInfo | undefined, place: number = TIPPLACE.none, isSelf = true) {
    const worn = item && wornCounterpart(item)
    if (isKnown(item) && isKnown(worn)) this.open(new CompareTip(item, worn, place, isSelf))
    else this.showItemTip(item, place, isSelf)
  }
  showMarketBuyTip(item: ItemInfo | undefined) {
    this.showCompareTip(item, TIPPLACE.marketOffer)
  }
  showMarketTakeOffTip(item: ItemInfo | undefined) {
    this.showItemTip(item, TIPPLACE.ownMarketOffer)
  }
  /** Shows an item template instead of an item. */
  showGoodsTip(kind: { templateId: number } | undefined) {
    if (!kind) return
    const item = ItemInfo.of(kind.templateId)
    if (isKnown(item)) this.open(new GoodsItemTip(item))
  }
  showLongWenTip(pattern: LongWenBase | undefined) {
    this.showGoodsTip(pattern?.itemTemplate)
  }

  showSkillTip(skill: SkillTemplateInfo | undefined, isLocked = false) {
    if (skill) this.open(new SkillTip(skill, isLocked))
  }
  /** Also shows the effect of the next level. */
  showSkillLevelTip(skill: SkillTemplateInfo | undefined, level: number, isLocked = false) {
    if (skill) this.open(new SkillLevelTip(skill, level || 1, isLocked))
  }

  /** Shows the attributes of all titles of the player. */
  showTitlePropertyTip() {
    this.open(new TitlePropertyTip())
  }
  /** Shows the bonus for the stars of all worn equipment. */
  showStarAddTip() {
    this.open(new LevelAddTip('stars'))
  }
  /** Shows the bonus for the strengthening of all worn equipment. */
  showStrengthLvAddTip() {
    this.open(new LevelAddTip('strength'))
  }

  /** Shows the possible content of an award. Does nothing if it is empty. */
  showDropBagTip(award: ActivityRankAwardTemplateInfo | undefined, point: Point) {
    if (!award?.dropRows.length) return
    const tip = new DropBagTip(award.dropRows)
    tip.placeAt(point)
    this.open(tip, { center: false })
  }

  /** Shows all chat faces, with their lower left corner at the point. Stays open after a choice. */
  showFacePicker(point: Point, onPick: (code: string) => void) {
    const picker = new FacePickerPanel(onPick)
    picker.setPosition(point.x, point.y)
    this.open(picker, { center: false })
  }

  showShopTip(offer: ShopTipData) {
    this.open(new ShopTip(offer))
  }

  /** Opens a menu of actions for a player. `kind` is one of `FUNCTIONTIPTYPE`. */
  showFunctionTip(kind: number, target: FunctionInfo) {
    this.open(new FunctionTip(kind, target), { center: false })
  }

  showMoneyNotEnough() {
    if (!gameData.loginInfo.getSelectedServer()?.payOpen) return this.floatMessages.show('元宝不足')
    if (this.moneyNotEnoughTip) return
    this.moneyNotEnoughTip = new MoneyNotEnoughTip()
    app.layerManager.addPanel(this.moneyNotEnoughTip)
  }
  hideMoneyNotEnough() {
    this.moneyNotEnoughTip?.dispose()
  }

  // Battle power

  private onSelfInfo() {
    const { selfPlayerInfo, eventTypes } = gameData
    selfPlayerInfo.addEventListener(eventTypes.playerInfo_fightValueUpdate, this.onFightValue, this)
  }
  private onFightValue({ data }: EventOf<'playerInfo_fightValueUpdate'>) {
    if (data !== undefined) this.showBattlePowerChange(data)
  }
  /** Shows a gain of battle power. A loss hides the last gain. */
  showBattlePowerChange(difference: number) {
    this.battlePowerTip ??= new BattlePowerTip()
    this.battlePowerTip.show(difference)
  }

  /** Tips can also be closed from outside, for example when the player leaves the map. */
  private onPanelDisposed({ data }: EventOf<'global_panelDisposed'>) {
    if (data === this.currentTip) this.currentTip = undefined
    if (data === this.moneyNotEnoughTip) this.moneyNotEnoughTip = undefined
  }

  /** Call this after all panels were disposed of. */
  resetData() {
    this.currentTip = undefined
    this.moneyNotEnoughTip = undefined
    this.battlePowerTip?.hide()
    this.floatMessages.clearNews()
  }
  clearForRestart() {
    this.hide()
    this.floatMessages.clearForRestart()
    this.battlePowerTip?.dispose()
    this.battlePowerTip = undefined
  }

  // Part of the agreed interface, not called yet

  showTitleTip(title: TitleTemplateInfo | undefined) {
    if (title) this.open(new TitleTip(title))
  }
  showNeiDanTip(pill: ItemTemplateInfo | undefined, used: number, maximum: number) {
    if (pill) this.open(new NeiDanTip(pill, used, maximum))
  }
  showHuanHuaPropertyTip(look: FashionTemplateInfo | undefined) {
    if (look) this.open(new HuanHuaPropertyTip(look))
  }
  showTextTip(text: string, width?: number) {
    if (text) this.open(new TextTip(text, width))
  }

  /** Like `showFunctionTip`, but with icons. `type` is one of `MENUTYPE`. */
  showPlayerMenuTip(type: number, target: MenuTarget, point: Point) {
    const tip = new PlayerMenuTip(type, target)
    tip.placeAt(point)
    this.open(tip, { center: false })
  }
}
