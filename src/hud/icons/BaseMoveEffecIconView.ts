import { app, gameData } from '../../core/app'
import { waitingCount } from '../../data/checks/waitingCount'
import { FIGURETYPE } from '../../data/types/FigureType'
import { ICONTYPE } from '../../data/types/IconType'
import type { Point } from '../../platform/engine/EngineNode'
import { NxNode } from '../../ui/display/NxNode'
import { BaseIconView } from './BaseIconView'
import { IconTime, PLAIN_TEXT } from './IconTime'

const SLIDE_FRAMES = 18
const SLIDE_DISTANCE = 108
/** Where an icon starts to slide, by the direction in which its row folds. */
const slideStarts: Readonly<Record<number, Readonly<Point>>> = {
  [ICONTYPE.bottomGroupFoldType]: { x: SLIDE_DISTANCE, y: 0 },
  [ICONTYPE.rightGroupFoldType]: { x: 0, y: -SLIDE_DISTANCE },
  [ICONTYPE.topGroupFoldType]: { x: 0, y: SLIDE_DISTANCE },
}
/** Opacity per frame. */
const FADE = 15
/** Seconds of a glow that does not stay. */
const GLOW_TIME = 3

/**
 * An icon that slides in when its row unfolds. It can glow, for example as a reminder until the first tap of the day.
 */
export class BaseMoveEffecIconView extends BaseIconView {
  private slideStart: Readonly<Point> = { x: 0, y: 0 }
  private slideFrame = 0
  /** Contains the effect. */
  private glow: NxNode | undefined
  private glowFrames = 0
  private time: IconTime | undefined
  private activityType = 0

  // Folding

  /** Hides the icon at once, or lets it slide in from the folded row. With `force` it appears at once too. */
  setFolded(isFolded: boolean, foldType: number = ICONTYPE.topGroupFoldType, force = false) {
    this.stopSlide()
    if (isFolded) return this.hide()
    if (!force) this.startSlide(foldType)
    this.show()
  }
  private startSlide(foldType: number) {
    this.slideStart = slideStarts[foldType] ?? { x: 0, y: 0 }
    this.slideFrame = 0
    this.setOffset(this.slideStart.x, this.slideStart.y)
    this.setOpacity(0)
    this.ties.everyFrame(this.slide)
  }
  private slide(_seconds: number, frames: number) {
    this.slideFrame = Math.min(this.slideFrame + frames, SLIDE_FRAMES)
    const left = 1 - this.slideFrame / SLIDE_FRAMES
    this.setOffset(this.slideStart.x * left, this.slideStart.y * left)
    this.setOpacity(this.slideFrame * FADE)
    if (!left) this.stopSlide()
  }
  private stopSlide() {
    app.ticker.removeFrameCallback(this.slide, this)
    this.setOffset(0, 0)
    this.setOpacity(255)
  }

  // Glowing

  /** Returns the kinds of notices that make the icon glow until the first tap of the day. */
  getPopTypeLstForEffect(): readonly number[] {
    return []
  }
  override get watchedPopTypes(): readonly number[] {
    return [...super.watchedPopTypes, ...this.getPopTypeLstForEffect()]
  }
  override updatePaoPaoNum(kind?: number) {
    super.updatePaoPaoNum(kind)
    const kinds = this.getPopTypeLstForEffect()
    if (kinds.length && (kind === undefined || kinds.includes(kind))) this.updatePopTypeEffect(kinds)
  }
  /** Only the first kind with notices counts. */
  private updatePopTypeEffect(kinds: readonly number[]) {
    const kind = kinds.find((kind) => waitingCount(kind))
    if (kind === undefined) return this.removeEffect()
    const key = app.mainPopTester?.perDayDic.get(kind)
    if (!key) return
    if (app.alertRemindKeys.isRemindDue(key)) this.attachEffect(true)
    else this.removeEffect()
  }
  private disposePopTypeEffect() {
    for (const kind of this.getPopTypeLstForEffect()) {
      const key = app.mainPopTester?.perDayDic.get(kind)
      if (!key) continue
      app.alertRemindKeys.saveRemindTime(key)
      this.removeEffect()
    }
  }

  /** Glows for three seconds, unless `stays` is true. */
  attachEffect(stays = false, id: number = FIGURETYPE.GUIDE_ICON_OPEN_EFFECT) {
    if (this.glow) return
    this.glow = this.addPart(new NxNode(), { container: app.layerManager.hudEffectContainer, depth: 1 })
    this.glow.setCascadeOpacityEnabled(true)
    app.effectFactory.attachEffect(id, { container: this.glow, disposeOnEnd: false })
    if (!stays) this.ties.everyFrame(this.countGlow)
  }
  removeEffect() {
    if (this.glow) this.removePart(this.glow)
    this.glow = undefined
  }
  /** A glow that is attached again meanwhile ends with the first one. */
  private countGlow(_seconds: number, frames: number) {
    this.glowFrames += frames
    if (this.glowFrames < GLOW_TIME * app.ticker.framesPerSecond) return
    this.glowFrames = 0
    app.ticker.removeFrameCallback(this.countGlow, this)
    this.removeEffect()
  }

  // Time

  /** Counts down below the picture, in a format and a style of `IconTime`. */
  setTime(format: number, value: number | string, style = 0, onEnd?: () => void) {
    this.time ??= this.addPart(new IconTime())
    this.time.setStyle(style)
    this.time.show(format, value, () => {
      onEnd?.()
      if (this.activityType > 0) gameData.activityIconInfo.removeActivityIcon(this.activityType)
    })
  }

  override onClick() {
    this.disposePopTypeEffect()
    super.onClick()
  }

  // Part of the agreed interface, not called yet

  /** Shows a short text in place of the time. Without a text, removes both. */
  setLabel(text?: string, style?: number) {
    if (text) return this.setTime(PLAIN_TEXT, text, style)
    if (this.time) this.removePart(this.time)
    this.time = undefined
  }

  /** Sets the activity that ends with the countdown. */
  setActivityType(type: number) {
    this.activityType = type
  }
  getActivityType() {
    return this.activityType
  }
}
