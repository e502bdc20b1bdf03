import type { Texture } from 'pixi.js'
import { EngineNode } from '../engine/EngineNode'
import type { FontPart } from '../FontPart'
import type { Platform } from '../Platform'
import { ExpansionPacks } from './ExpansionPacks'
import type { GameConfig } from './GameConfig'
import type { UpdateView } from './UpdateView'

/** The steps on the way into the game that are recorded with `stat`. */
export const PlayerProgress = { seesServers: 4, hasMadeRole: 5, hasEntered: 6 } as const

/** The root node of everything that is drawn. It also gives the client its configuration and the host's services. */
export class GameScene extends EngineNode {
  readonly expansionPacks: ExpansionPacks
  /** Takes a screenshot. `undefined` if there is no screen. */
  capture: (() => Texture) | undefined
  /**
   * The width of the areas left and right of the window that a phone's notch covers, in points. Backgrounds that fill
   * the screen extend into them.
   */
  edge = 0
  /** The height of the area that a phone's home bar covers, in points. Text is placed above it. */
  foot = 0
  private readonly statistics: number[] = []
  private frameCallback: ((seconds: number) => void) | undefined

  constructor(
    readonly gameConfig: GameConfig,
    readonly platform: Platform,
    /** In points. */
    readonly windowWidth: number,
    readonly windowHeight: number,
    private readonly updateView?: UpdateView,
  ) {
    super()
    this.expansionPacks = new ExpansionPacks(gameConfig.downloadUrl)
  }

  /** Sets the callback for each screen frame. It receives the seconds since the last one. */
  schedule(callback: (seconds: number) => void) {
    this.frameCallback = callback
  }
  /** The host calls this for each screen frame. */
  frame(seconds: number) {
    this.frameCallback?.(seconds)
  }

  /** Loads more characters of the font and redraws the texts that lacked them. With a text, only if it lacks some. */
  async growFont(part: FontPart, text?: string) {
    if (await this.platform.growFont(part, text)) this.redraw()
  }

  /** Records one of the steps in `PlayerProgress`. */
  stat(step: number) {
    this.statistics.push(step)
  }
  /** The version and the recorded steps, for testers. */
  getStatStr() {
    return `${this.gameConfig.bigVersion}.${this.gameConfig.resVersion} ${this.statistics.join(' ')}`
  }

  // The host's update view, if it has one

  setProgress(percent: number) {
    this.updateView?.setProgress(percent)
  }
  setTips(text: string) {
    this.updateView?.setTips(text)
  }
  /** Shows an error that the client cannot show by itself. */
  failUpdate(text: string) {
    this.updateView?.fail(text)
  }
  clearUpdateView() {
    this.updateView?.clear()
  }
  /** Covers the game until `clearUpdateView` is called. */
  showUpdateView() {
    this.updateView?.show()
  }
}
