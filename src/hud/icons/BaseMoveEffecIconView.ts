import { app, gameData } from '../../core/app'
import { waitingCount } from '../../data/checks/waitingCount'
import { FIGURETYPE } from '../../data/types/FigureType'
import { ICONTYPE } from '../../data/types/IconType'
import type { Point } from '../../platform/engine/EngineNode'
import { NxNode } from '../../ui/display/NxNode'
import { BaseIconView } from './BaseIconView'
import { IconTime, PLAIN_TEXT } from './IconTime'

const SLIDE_FRAMES = 18
const SLIDE_WAY = 108
/** From where an icon slides in, by where its line folds to. */
const slideStarts: Readonly<Record<number, Readonly<Point>>> = {
  [ICONTYPE.bottomGroupFoldType]: { x: SLIDE_WAY, y: 0 },
  [ICONTYPE.rightGroupFoldType]: { x: 0, y: -SLIDE_WAY },
  [ICONTYPE.topGroupFoldType]: { x: 0, y: SLIDE_WAY },
}
/** Opacity of a frame. */
const FADE = 15
/** Seconds that a glow lasts unless it stays. */
const GLOW_TIME = 3

/** An icon that slides in when its row unfolds, and may glow, also as a reminder until the first tap of the day. */
export class BaseMoveEffecIconView extends BaseIconView {
  private slideStart: Readonly<Point> = { x: 0, y: 0 }
  private slideFrame = 0
  /** Holds the effect. */
  private glow: NxNode | undefined
  private glowFrames = 0
  private time: IconTime | undefined
  private activityType = 0

  // Folding

  /** Away at once, but back in sliding from where the row lies folded; at once, too, with `force`. */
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

  /** Kinds that make it glow until the first tap of the day. */
  getPopTypeLstForEffect(): readonly number[] {
    return []
  }
  override get heardPopTypes(): readonly number[] {
    return [...super.heardPopTypes, ...this.getPopTypeLstForEffect()]
  }
  override updatePaoPaoNum(kind?: number) {
    super.updatePaoPaoNum(kind)
    const kinds = this.getPopTypeLstForEffect()
    if (kinds.length && (kind === undefined || kinds.includes(kind))) this.updatePopTypeEffect(kinds)
  }
  /** The first kind that counts decides. */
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

  /** For three seconds, unless it stays. */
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
  /** One that is attached again meanwhile ends with the first. */
  private countGlow(_seconds: number, frames: number) {
    this.glowFrames += frames
    if (this.glowFrames < GLOW_TIME * app.ticker.framesPerSecond) return
    this.glowFrames = 0
    app.ticker.removeFrameCallback(this.countGlow, this)
    this.removeEffect()
  }

  // Time

  /** Counts seconds down below its picture, in a format of `IconTime` and one of its styles. */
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

  // Agreed on, not used yet

  /** A short text in its place; none takes both away. */
  setLabel(text?: string, style?: number) {
    if (text) return this.setTime(PLAIN_TEXT, text, style)
    if (this.time) this.removePart(this.time)
    this.time = undefined
  }

  /** The activity that is over when the time is. */
  setActivityType(type: number) {
    this.activityType = type
  }
  getActivityType() {
    return this.activityType
  }
}
