import { app, gameData } from '../core/app'
import type { EventOf } from '../core/GameEvent'
import { Ties } from '../core/Ties'
import { CHANNELTYPE } from '../data/types/ChannelType'
import type { BasePanel } from '../ui/panels/BasePanel'

/** The methods of the chat window that the drawer calls. */
interface ChatPanel extends BasePanel {
  selectChannel(tab: number): void
  /** Ends the view of the guild quiz. */
  endActivityView(): void
}

/** Points per frame. */
const SPEED = 30
/** Points between the closed window and the screen. */
const GAP = 5
const CLOSED = -1

/** Keeps the chat window beside the left edge of the screen, and slides it in and out. */
export class ChatDrawer {
  private readonly ties = new Ties(this)
  /** `undefined` before the own player is known, and if there is no chat window. */
  private panel: ChatPanel | undefined
  private isOpening = false

  constructor() {
    const { eventTypes } = gameData
    this.ties.listen(app.eventBus, eventTypes.playerInfo_selfInfoUpdate, this.prepare)
    this.ties.listen(app.eventBus, eventTypes.common_showChatPanel, this.open)
    this.ties.listen(app.eventBus, eventTypes.common_hideChatPanel, this.close)
    this.ties.listen(app.eventBus, eventTypes.global_panelDisposed, this.onPanelDisposed)
  }

  private prepare() {
    if (this.panel) return
    const options = { center: false, closeOnSceneChange: false, openSound: false }
    this.panel = app.panelManager.showPanel('ChatPanel', 0, options) as ChatPanel | undefined
    this.panel?.setPositionX(-this.panel.width - GAP)
    // Otherwise it would be visible beside a phone's notch.
    this.panel?.setVisible(false)
    gameData.chatTabIndex = CLOSED
  }
  private onPanelDisposed({ data }: EventOf<'global_panelDisposed'>) {
    if (data !== this.panel) return
    this.panel = undefined
    gameData.chatTabIndex = CLOSED
  }

  /** Opens the window on the tab of the channel. Does nothing if no tab shows it. */
  private open({ data: channel = CHANNELTYPE.world }: EventOf<'common_showChatPanel'>) {
    const tab = CHANNELTYPE.tabChannelGroups.findIndex((group) => group.includes(channel))
    if (!this.panel || tab < 0) return
    this.panel.setVisible(true)
    app.layerManager.raise(this.panel)
    this.panel.selectChannel(tab)
    this.slideTo(true)
  }
  private close() {
    this.slideTo(false)
  }
  private slideTo(isOpening: boolean) {
    this.isOpening = isOpening
    this.ties.everyFrame(this.slide)
  }
  private slide(_seconds: number, frames: number) {
    const { panel, isOpening } = this
    const room = panel && (isOpening ? -panel.x : panel.x + panel.width + GAP)
    const steps = Math.min(frames, Math.floor((room ?? 0) / SPEED))
    panel?.setPositionX(panel.x + steps * (isOpening ? SPEED : -SPEED))
    if (steps === frames) return
    app.ticker.removeFrameCallback(this.slide, this)
    if (!isOpening) this.rest()
  }
  /** Called when the window has slid out. */
  private rest() {
    this.panel?.setVisible(false)
    this.panel?.endActivityView()
    gameData.chatTabIndex = CLOSED
  }

  dispose() {
    this.ties.cut()
    this.panel?.dispose()
  }
}
