import { app, gameData } from '../core/app'
import type { EventOf } from '../core/GameEvent'
import { Ties } from '../core/Ties'
import { CountElectPanel } from '../ui/dialogs/CountElectPanel'
import { MarketSellItemPanelII } from '../ui/dialogs/MarketSellItemPanelII'
import type { BasePanel } from '../ui/panels/BasePanel'
import { PopupQueue } from './PopupQueue'
import { BetterEquipPanel } from './prompts/BetterEquipPanel'
import type { ScenePanelController } from './ScenePanelController'
import { keptPrompt, promptPlace, type ScenePopup, scenePopups } from './scenePopups'
import { enterClubQuestion, relive, showCompletion, showVipTrial } from './sceneRequests'

interface RefreshedPanel extends BasePanel {
  setData?(data: unknown): void
}

/** Opens popups over the map when events request them. */
export class PopupOpener {
  private readonly ties = new Ties(this)
  private readonly queue = new PopupQueue()
  private countElectPanel: CountElectPanel | undefined
  private marketSellPanel: MarketSellItemPanelII | undefined
  private betterEquipPanel: BetterEquipPanel | undefined
  private welcomePanel: BasePanel | undefined

  constructor(private readonly controller: ScenePanelController) {
    for (const popup of scenePopups) this.listenFor(popup)
    const { eventTypes, vipInfo } = gameData
    const { eventBus } = app
    this.ties.listen(eventBus, eventTypes.copy_showCompletePanel, showCompletion)
    this.ties.listen(eventBus, eventTypes.common_relive_panel, relive)
    this.ties.listen(eventBus, eventTypes.enterClubQuestion, enterClubQuestion)
    this.ties.listen(eventBus, eventTypes.vip_experienceStart, showVipTrial)
    this.ties.listen(eventBus, eventTypes.common_showElectCountPanel, this.showCountElect)
    this.ties.listen(eventBus, eventTypes.common_showMarketSellPanel, this.showMarketSell)
    this.ties.listen(eventBus, eventTypes.show_betterEquipPanel, this.showBetterEquip)
    this.ties.listen(eventBus, eventTypes.common_hideBetterEquip_Panel, this.hideBetterEquip)
    this.ties.listen(vipInfo, eventTypes.show_welcomePanel, this.showWelcome)
    this.ties.listen(eventBus, eventTypes.global_panelDisposed, this.onPanelDisposed)
  }

  // Popups of the list

  private listenFor(popup: ScenePopup) {
    const { event, on, key, closeEvent, options, window } = popup
    const isPrompt = options?.below === true
    this.ties.listen(on ? gameData[on] : app.eventBus, event, ({ data }) => {
      const open = () => this.open(popup, data)
      const belongsHere = window && app.layerManager.topPanel?.getModulePanelID() === window
      const waits = typeof popup.waits === 'function' ? popup.waits() : popup.waits
      if (waits && !belongsHere)
        this.queue.add({ open, waits, isPrompt, name: data === undefined ? popup.key : undefined })
      else open()
    })
    if (closeEvent) this.ties.listen(app.eventBus, closeEvent, () => app.panelManager.hidePanel(key))
  }
  private open({ key, isNew, isRefreshed, options, place, ...popup }: ScenePopup, data: unknown) {
    const { panelManager } = app
    const argument = popup.argument ? popup.argument(data as never) : data
    if (popup.argument && argument === undefined) return
    if (isNew) panelManager.hidePanel(key)
    const isOpen = panelManager.getPanelByType(key) !== undefined
    const panel: RefreshedPanel | undefined = panelManager.showPanel(
      key,
      isRefreshed ? undefined : (argument as never),
      options,
    )
    if (!panel) return
    if (place && !isOpen) panel.setPosition(place().x, place().y)
    if (isRefreshed) panel.setData?.(argument)
  }

  // Popups with more than one argument

  private showCountElect({ data: [offer, onChosen] }: EventOf<'common_showElectCountPanel'>) {
    if (isOpen(this.countElectPanel)) return
    this.countElectPanel = new CountElectPanel(offer, onChosen)
    this.countElectPanel.show()
  }
  private showMarketSell({ data: [item, title] }: EventOf<'common_showMarketSellPanel'>) {
    if (isOpen(this.marketSellPanel)) return
    this.marketSellPanel = new MarketSellItemPanelII(item, title)
    this.marketSellPanel.show()
  }

  // Popups with rules of their own

  /** An urgent offer replaces an earlier one. */
  private showBetterEquip({ data: offer }: EventOf<'show_betterEquipPanel'>) {
    if (this.betterEquipPanel && !this.betterEquipPanel.released) return this.betterEquipPanel.setOffer(offer)
    this.betterEquipPanel = new BetterEquipPanel(offer)
    app.layerManager.addPanel(this.betterEquipPanel, keptPrompt)
    this.betterEquipPanel.setPosition(promptPlace().x, promptPlace().y)
  }
  private hideBetterEquip() {
    this.betterEquipPanel?.dispose()
  }

  /** Shows a new player's first gift with nothing else on the screen. */
  private showWelcome() {
    this.welcomePanel = app.panelManager.showPanel('WelcomePanel')
    if (!this.welcomePanel) return
    this.controller.mainMenu2.hide()
    this.controller.sceneTaskAndTeamPanel.hide()
  }
  private onPanelDisposed({ data: panel }: EventOf<'global_panelDisposed'>) {
    if (panel !== this.welcomePanel) return
    this.welcomePanel = undefined
    this.controller.mainMenu2.show()
    this.controller.sceneTaskAndTeamPanel.show()
  }

  dispose() {
    this.ties.cut()
    this.queue.forget()
  }
}

const isOpen = (panel: BasePanel | undefined) => panel !== undefined && !panel.released
