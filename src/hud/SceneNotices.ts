import { app, gameData } from '../core/app'
import type { EventOf } from '../core/GameEvent'
import { Ties } from '../core/Ties'
import { DialoguePanel } from './guides/DialoguePanel'
import { GuideFunPrePanel } from './guides/GuideFunPrePanel'
import { KillStreakFlagView } from './notices/KillStreakFlagView'

const MIN_SHOWN_KILLS = 2

/** The messages and guides over the map that are not in the list of popups. */
export class SceneNotices {
  private readonly ties = new Ties(this)
  private preview: GuideFunPrePanel | undefined
  private killStreak: KillStreakFlagView | undefined
  private lastTalk = ''
  /** Talks that arrived while the current one was covered. */
  private nextTalks: string[] = []

  constructor() {
    const { eventTypes } = gameData
    this.ties.listen(app.eventBus, eventTypes.guide_funPre_panel, this.showPreview)
    this.ties.listen(app.eventBus, eventTypes.show_dialoguePanel, this.showTalk)
    this.ties.listen(app.eventBus, eventTypes.global_panelDisposed, this.onPanelDisposed)
    this.ties.listen(app.eventBus, eventTypes.global_socketClosed, this.clear)
    this.ties.listen(app.eventBus, eventTypes.common_resetGame, this.clear)
  }

  private showPreview({ data: { params, text } }: EventOf<'guide_funPre_panel'>) {
    const [isShown, type = 0] = params
    if (!isShown) return this.preview?.dispose()
    if (!this.preview || this.preview.released) {
      this.preview = app.layerManager.topLayer.addChild(new GuideFunPrePanel())
      this.preview.setPosition(gameData.screenWidth / 2, gameData.screenHeight / 2)
    }
    this.preview.setData(type, text)
  }

  /** Ignores repetitions, and talks that arrive while another one is visible. */
  private showTalk({ data: textKey }: EventOf<'show_dialoguePanel'>) {
    if (textKey === this.lastTalk) return
    this.lastTalk = textKey
    const dialogue = app.panelManager.getPanelByType('DialoguePanel')
    if (!dialogue) this.talk(textKey)
    else if (!app.layerManager.shows(dialogue)) this.nextTalks.push(textKey)
  }
  /** A talk ends with its map, and the waiting ones are dropped then. */
  private onPanelDisposed({ data: panel }: EventOf<'global_panelDisposed'>) {
    if (!(panel instanceof DialoguePanel)) return
    if (!app.layerManager.showsPanels) this.nextTalks = []
    const next = this.nextTalks.shift()
    if (next !== undefined) this.talk(next)
  }
  private talk(textKey: string) {
    const talk = app.panelManager.showPanel('DialoguePanel', textKey, { center: false })
    // Below the role, between the pads
    talk?.setPosition(gameData.screenWidth / 2 - 65, 200)
  }

  showKillStreak(kills: number) {
    if (kills < MIN_SHOWN_KILLS) return this.killStreak?.dispose()
    if (!this.killStreak || this.killStreak.released) {
      this.killStreak = app.layerManager.hudLayer.addChild(new KillStreakFlagView())
      this.killStreak.setPosition(gameData.screenWidth - 150, gameData.screenHeight - 150)
    }
    this.killStreak.setData(kills)
  }

  /** Removes the notices without starting what usually follows them. */
  private clear() {
    this.preview?.dispose()
  }
  dispose() {
    this.ties.cut()
    this.clear()
    this.killStreak?.dispose()
  }
}
