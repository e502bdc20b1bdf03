import type { Texture } from 'pixi.js'
import { EngineNode } from '../engine/EngineNode'
import type { FontPart } from '../FontPart'
import type { Platform } from '../Platform'
import { ExpansionPacks } from './ExpansionPacks'
import type { GameConfig } from './GameConfig'
import type { UpdateView } from './UpdateView'

/** How far a player has come, as the operator counts it. */
export const PlayerProgress = { seesServers: 4, hasMadeRole: 5, hasEntered: 6 } as const

/** The host's scene: root of everything drawn, with the configuration and the services of the host. */
export class GameScene extends EngineNode {
  readonly expansionPacks: ExpansionPacks
  /** Draws the scene into a picture, where there is a screen. */
  capture: (() => Texture) | undefined
  /** Points beside the window, on either side, that lie under a phone's notch: whatever fills the screen goes on there. */
  edge = 0
  /** Points at the lower edge that a phone's home bar crosses: what is read there stands higher. */
  foot = 0
  private readonly statistics: number[] = []
  private frameCallback: ((seconds: number) => void) | undefined

  constructor(
    readonly gameConfig: GameConfig,
    readonly platform: Platform,
    /** Window points. */
    readonly windowWidth: number,
    readonly windowHeight: number,
    private readonly updateView?: UpdateView,
  ) {
    super()
    this.expansionPacks = new ExpansionPacks(gameConfig.downloadUrl)
  }

  /** Called once per engine frame with its duration. */
  schedule(callback: (seconds: number) => void) {
    this.frameCallback = callback
  }
  /** To be called by whoever draws the scene. */
  frame(seconds: number) {
    this.frameCallback?.(seconds)
  }

  /** Texts that lacked characters are drawn anew when these have come. */
  async growFont(part: FontPart) {
    if (await this.platform.growFont(part)) this.redraw()
  }

  /** Tells the operator how far a player has come; one of `PlayerProgress`. */
  stat(step: number) {
    this.statistics.push(step)
  }
  /** What a tester may ask to see. */
  getStatStr() {
    return `${this.gameConfig.bigVersion}.${this.gameConfig.resVersion} ${this.statistics.join(' ')}`
  }

  // The host's own screen, as far as it has one

  setProgress(percent: number) {
    this.updateView?.setProgress(percent)
  }
  setTips(text: string) {
    this.updateView?.setTips(text)
  }
  /** For trouble that the client has no means to show itself. */
  failUpdate(text: string) {
    this.updateView?.fail(text)
  }
  clearUpdateView() {
    this.updateView?.clear()
  }
  /** The player has to wait behind it until it is cleared. */
  showUpdateView() {
    this.updateView?.show()
  }
}
