import { app, gameData } from '../../core/app'
import type { GameEvent } from '../../core/GameEvent'
import type { Point } from '../../platform/engine/EngineNode'
import { BattlePowerTip } from '../bars/BattlePowerTip'
import type { BasePanel } from '../panels/BasePanel'
import type { PanelOptions } from '../panels/LayerManager'
import { FloatMessageManager } from './FloatMessageManager'
import { FunctionTip } from './FunctionTip'
import { MoneyNotEnoughTip } from './MoneyNotEnoughTip'
import { PlayerMenuTip } from './PlayerMenuTip'
import type { FunctionInfo } from './playerActions'
import type { MenuTarget } from './playerMenu'
import { ShopTip, type ShopTipData } from './ShopTip'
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

  showTextTip(text: string, width?: number) {
    if (text) this.open(new TextTip(text, width))
  }
  showShopTip(offer: ShopTipData) {
    this.open(new ShopTip(offer))
  }

  /** What can be done with a player; `kind` is a `FUNCTIONTIPTYPE`. */
  showFunctionTip(kind: number, target: FunctionInfo) {
    this.open(new FunctionTip(kind, target), { centre: false })
  }
  /** The same in pictures; `type` is a `MENUTYPE`. */
  showPlayerMenuTip(type: number, target: MenuTarget, point: Point) {
    const tip = new PlayerMenuTip(type, target)
    tip.placeAt(point)
    this.open(tip, { centre: false })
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
    selfPlayerInfo?.addEventListener(eventTypes.playerInfo_fightValueUpdate, this.onFightValue, this)
  }
  private onFightValue({ data }: GameEvent<number | undefined>) {
    if (data !== undefined) this.showBattlePowerChange(data)
  }
  /** By how much the own battle power has changed. */
  showBattlePowerChange(difference: number) {
    this.battlePowerTip ??= new BattlePowerTip()
    this.battlePowerTip.show(difference)
  }

  /** Anyone may close a tip: its owner, a change of the map. */
  private onPanelDisposed({ data }: GameEvent<BasePanel>) {
    if (data === this.currentTip) this.currentTip = undefined
    if (data === this.moneyNotEnoughTip) this.moneyNotEnoughTip = undefined
  }

  /** After all panels were disposed. */
  resetData() {
    this.currentTip = undefined
    this.moneyNotEnoughTip = undefined
  }
  clearForRestart() {
    this.hide()
    this.floatMessages.clearForRestart()
    this.battlePowerTip?.dispose()
    this.battlePowerTip = undefined
  }
}
