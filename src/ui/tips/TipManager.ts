import { app, gameData } from '../../core/app'
import type { GameEvent } from '../../core/GameEvent'
import type { BasePanel } from '../panels/BasePanel'
import type { PanelOptions } from '../panels/LayerManager'
import { FloatMessageManager } from './FloatMessageManager'

/** Keeps at most one tip open: the detail popups of items, skills, titles and players. */
export class TipManager {
  readonly floatMessages = new FloatMessageManager()
  private currentTip: BasePanel | undefined

  addListeners() {
    app.eventBus.addEventListener(gameData.eventTypes.global_panelDisposed, this.onPanelDisposed, this)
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

  /** Anyone may close a tip: its owner, a change of the map. */
  private onPanelDisposed({ data }: GameEvent<BasePanel>) {
    if (data === this.currentTip) this.currentTip = undefined
  }

  /** After all panels were disposed. */
  resetData() {
    this.currentTip = undefined
  }
  clearForRestart() {
    this.hide()
    this.floatMessages.clearForRestart()
  }
}
