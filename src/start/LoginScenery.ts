import { after } from '../core/after'
import { app, gameData } from '../core/app'
import { Ties } from '../core/Ties'
import type { NxNode } from '../ui/display/NxNode'
import type { NxSprite } from '../ui/display/NxSprite'
import { EndlessStrip } from './EndlessStrip'
import { showPictures } from './showPictures'

export const LOGIN_PICTURE = 'loginView/ui_loginBg_verticalScrollBg.jpg'
const CLOUD_PICTURE = 'loginView/ui_loginBg_verticalCloud.png'
export const STRIP_PICTURE = 'loginView/ui_loginBg_scrollCloudSingle.png'

const DESIGN_WIDTH = 1280
/** Ticks in which the picture pans from top to bottom. */
const PAN_TICKS = 107.7
/** Ticks in which two clouds, one below the other, rise across the screen. */
const CLOUD_TICKS = 96
const STRIP_SPEED = -1.2
/** Shrinks the background by this part of its size, at these ticks after the opening. */
const pulse: Readonly<Record<number, number>> = { 16: 0.002, 17: 0.004, 18: 0.002, 19: 0 }
const PULSE_TICKS = 46
/** Keeps the edges of the background hidden while it shrinks. */
const OVERSIZE = 1.005

/** In milliseconds. After this, the login view opens without its pictures, which appear once they are loaded. */
const LONGEST_WAIT = 10_000

interface Places {
  /** Containers for the panning background and the rising clouds. Both start at the screen's lower left corner. */
  back: NxNode
  front: NxNode
  /** In the coordinates of a panel in the middle of the screen. */
  strip: readonly [NxSprite, NxSprite]
}
interface Listeners {
  /** Called when the view is ready to replace the loading screen. May be called twice. */
  onShown(): void
  onOpened(): void
}

/** The animated background of the login view: first the opening, then a pulse and endless clouds. */
export class LoginScenery {
  private isReady = false
  private readonly background = app.uiFactory.newNxSprite()
  private readonly clouds = [app.uiFactory.newNxSprite(), app.uiFactory.newNxSprite()] as const
  /** Fills wide screens. */
  private readonly scale = (gameData.screenWidth + 2 * gameData.screenEdge) / DESIGN_WIDTH
  private readonly ties = new Ties(this)
  private stopWaiting = () => {}
  private strip: EndlessStrip | undefined
  private ticks = 0

  constructor(
    private readonly places: Places,
    private readonly listeners: Listeners,
  ) {
    const { back, front, strip } = places
    this.background.setScale(this.scale * OVERSIZE)
    this.placeBackground()
    back.addChild(this.background)
    for (const cloud of this.clouds) {
      cloud.setAnchorPoint(0.5, 0)
      cloud.setScale(this.scale)
      cloud.setPosition(gameData.screenWidth / 2, -gameData.screenHeight)
      front.addChild(cloud)
    }
    for (const copy of strip) {
      copy.setAnchorPoint(0, 0)
      copy.setScale(this.scale)
    }
  }

  /** Aligns the bottom of the background with that of the screen. */
  private placeBackground() {
    this.background.setAnchorPoint(0.5, 0)
    this.background.setPosition(gameData.screenWidth / 2, 0)
  }

  /** Starts the animation. */
  start() {
    const { strip } = this.places
    const [first, second] = strip
    let isOpen = false
    const open = () => {
      isOpen = true
      if (this.isReady) this.beginOpening()
      else this.endOpening()
    }
    this.stopWaiting = after(LONGEST_WAIT, open)
    showPictures(
      [
        [this.background, LOGIN_PICTURE],
        [first, STRIP_PICTURE],
        [second, STRIP_PICTURE],
      ],
      () => {
        this.isReady = true
        this.strip = new EndlessStrip(strip, STRIP_SPEED, (DESIGN_WIDTH * (1 - this.scale)) / 2)
        this.stopWaiting()
        if (!isOpen) open()
      },
    )
  }

  // Opening

  private beginOpening() {
    this.background.setAnchorPoint(0.5, 1)
    for (const cloud of this.clouds) cloud.loadOutPic(CLOUD_PICTURE)
    this.listeners.onShown()
    this.ties.everyFrame(this.openingTick)
    this.openingTick()
  }

  /** Moves the long picture up until its bottom is at that of the screen, while clouds pass by. */
  private openingTick() {
    const { screenWidth, screenHeight } = gameData
    const way = Math.max(0, this.background.height * this.background.scaleY - screenHeight)
    const panned = way ? this.ticks / PAN_TICKS : 1
    const risen = this.ticks / CLOUD_TICKS
    this.background.setPosition(screenWidth / 2, screenHeight + Math.min(panned, 1) * way)
    this.clouds.forEach((cloud, i) => {
      cloud.setPositionY((2 * risen - i) * screenHeight)
    })
    this.ticks++
    if (panned >= 1 && risen >= 1) this.endOpening()
  }

  private endOpening() {
    app.ticker.removeFrameCallback(this.openingTick, this)
    this.placeBackground()
    for (const cloud of this.clouds) cloud.setVisible(false)
    this.ticks = 0
    this.ties.everyFrame(this.pulseTick)
    this.listeners.onShown()
    this.listeners.onOpened()
  }

  // After the opening

  private pulseTick() {
    const shrink = pulse[++this.ticks]
    if (shrink !== undefined) this.background.setScale(this.scale * OVERSIZE * (1 - shrink))
    if (this.ticks < PULSE_TICKS) return
    app.ticker.removeFrameCallback(this.pulseTick, this)
    this.ties.everyFrame(this.stripTick)
  }
  private stripTick() {
    this.strip?.tick()
  }

  dispose() {
    this.stopWaiting()
    this.ties.cut()
  }
}
