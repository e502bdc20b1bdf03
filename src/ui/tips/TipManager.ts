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

/** Keeps at most one tip open: the detail popups of items, skills, titles and players. */
export class TipManager {
  readonly floatMessages = new FloatMessageManager()
  private currentTip: BasePanel | undefined
  /** Stays beside the tips. */
  private moneyNotEnoughTip: MoneyNotEnoughTip | undefined
  private battlePowerTip: BattlePowerTip | undefined

  addListeners() {
    app.eventBus.addEventListener(gameData.eventTypes.global_panelDisposed, this.onPanelDisposed, this)
    app.eventBus.addEventListener(gameData.eventTypes.playerInfo_selfInfoUpdate, this.onSelfInfo, this)
  }

  /** Closes the tip before; the new one is filled already. */
  open(tip: BasePanel, options?: PanelOptions) {
    this.hide()
    this.currentTip = tip
    app.layerManager.addPanel(tip, options)
  }

  hide() {
    this.currentTip?.dispose()
    this.currentTip = undefined
  }

  // Items. Beside them stands what can be done with them in their place, which is a `TIPPLACE`.

  /** `isSelf` is false for equipment of the player who is looked at. */
  showItemTip(item: ItemInfo | undefined, place: number = TIPPLACE.none, isSelf = true) {
    if (!isKnown(item)) return
    const isEquip = CATEGORYTYPE.isTotalEquip(item.template.category)
    this.open(isEquip ? new EquipTip(item, place, isSelf) : new GoodsItemTip(item, place))
  }
  /** Equipment comes together with what is worn in its place. */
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
  /** Tells about a kind of item, not about a piece. */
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
  /** With what the next level brings. */
  showSkillLevelTip(skill: SkillTemplateInfo | undefined, level: number, isLocked = false) {
    if (skill) this.open(new SkillLevelTip(skill, level || 1, isLocked))
  }

  /** What all titles of the own player bring. */
  showTitlePropertyTip() {
    this.open(new TitlePropertyTip())
  }
  /** What all worn equipment brings by its stars, and by its strengthening. */
  showStarAddTip() {
    this.open(new LevelAddTip('stars'))
  }
  showStrengthLvAddTip() {
    this.open(new LevelAddTip('strength'))
  }

  /** What may be in it; nothing for an empty one. */
  showDropBagTip(award: ActivityRankAwardTemplateInfo | undefined, point: Point) {
    if (!award?.dropRows.length) return
    const tip = new DropBagTip(award.dropRows)
    tip.placeAt(point)
    this.open(tip, { center: false })
  }

  /** The faces of the chat, with their lower left corner at the point. It stays open after a pick. */
  showFacePicker(point: Point, onPick: (code: string) => void) {
    const picker = new FacePickerPanel(onPick)
    picker.setPosition(point.x, point.y)
    this.open(picker, { center: false })
  }

  showShopTip(offer: ShopTipData) {
    this.open(new ShopTip(offer))
  }

  /** What can be done with a player; `kind` is a `FUNCTIONTIPTYPE`. */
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
  /** By how much the own battle power has changed. */
  showBattlePowerChange(difference: number) {
    this.battlePowerTip ??= new BattlePowerTip()
    this.battlePowerTip.show(difference)
  }

  /** Anyone may close a tip: its owner, a change of the map. */
  private onPanelDisposed({ data }: EventOf<'global_panelDisposed'>) {
    if (data === this.currentTip) this.currentTip = undefined
    if (data === this.moneyNotEnoughTip) this.moneyNotEnoughTip = undefined
  }

  /** After all panels were disposed. */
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

  // Agreed on, not used yet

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

  /** The same in pictures; `type` is a `MENUTYPE`. */
  showPlayerMenuTip(type: number, target: MenuTarget, point: Point) {
    const tip = new PlayerMenuTip(type, target)
    tip.placeAt(point)
    this.open(tip, { center: false })
  }
}
