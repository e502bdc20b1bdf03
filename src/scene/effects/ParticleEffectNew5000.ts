import { app } from '../../core/app'
import { GAMESETTINGTYPE } from '../../data/types/GameSettingType'
import type { NxImageView } from '../../ui/display/NxImageView'
import type { EffectView } from '../../ui/effects/EffectFactory'
import { newScreenBoard } from '../../ui/panels/LayerManager'
import { SHAKE } from '../behaviours/ScreenShakeBehavior'
import { onScreen } from './arrange'
import { ParticleEffectBase } from './ParticleEffectBase'

const START_FLASH = 1801
// In frames
const DARK = 60
const LIGHT_AGAIN = 140
const shakes: Record<number, number> = { 40: SHAKE.blow, 60: SHAKE.blow, 140: SHAKE.quake }

/** Positions from the middle of the screen. */
const thunder = [
  { bornFrame: 40, x: -413, y: -34, scale: 1 },
  { bornFrame: 45, x: -175, y: -168, scale: 1.2 },
  { bornFrame: 40, x: 48, y: 39, scale: 1 },
  { bornFrame: 45, x: 258, y: -179, scale: 1.2 },
  { bornFrame: 40, x: 492, y: -47, scale: 1 },
  { bornFrame: 65, x: -363, y: -72, scale: 1.6 },
  { bornFrame: 70, x: -176, y: 32, scale: 1.2 },
  { bornFrame: 65, x: 47, y: -240, scale: 2.5 },
  { bornFrame: 70, x: 264, y: 17, scale: 1.2 },
  { bornFrame: 65, x: 420, y: -98, scale: 1.6 },
  { bornFrame: 110, x: -357, y: 24, scale: 2.5 },
  { bornFrame: 110, x: 396, y: 6, scale: 2.5 },
  { bornFrame: 116, x: -165, y: -146, scale: 2.5 },
  { bornFrame: 116, x: 209, y: -153, scale: 2.5 },
  { bornFrame: 121, x: 34, y: 48, scale: 2.5 },
  { bornFrame: 125, x: -349, y: -142, scale: 2.5 },
  { bornFrame: 130, x: 395, y: -153, scale: 2.5 },
  { bornFrame: 135, x: 13, y: -85, scale: 2.5 },
]

/** A thunderstorm over the whole screen. It darkens the ground, and shakes it. */
export class ParticleEffectNew5000 extends ParticleEffectBase {
  private startFlash: EffectView | undefined
  /** The darkness, on the ground below all fighters. */
  private mask: NxImageView | undefined
  private alpha = 0
  private maskAlpha = 0

  protected buildItems() {
    const { x, y } = onScreen(0, 0)
    return [
      { effectId: 1802, x: x - 200, y: 2 * y - 100, zOrder: 20 },
      { effectId: 1802, x: x + 200, y: 2 * y - 100, zOrder: 20 },
      { effectId: 1901, x: x - 350, y: 2 * y - 200, scaleX: 3, scaleY: 3, zOrder: 40 },
      { effectId: 1901, x: x + 50, y: 200, scaleX: 4, scaleY: 4, zOrder: 40 },
      ...thunder.map(({ scale, ...strike }) => ({
        effectId: 1702,
        bornFrame: strike.bornFrame,
        ...onScreen(strike.x, strike.y),
        scaleX: scale,
        scaleY: scale,
      })),
    ]
  }

  /** If the last one is still running, the darkness stays. */
  override play() {
    super.play()
    this.setCascadeOpacityEnabled(true)
    if (this.mask) return
    this.startFlash = app.effectFactory.attachEffect(START_FLASH, { position: this.selfPos, invertY: true })
    this.mask = app.layerManager.camreaBottomEffectContainer.addChild(newScreenBoard())
    this.fade(0)
  }
  protected override onTick(seconds: number, frames: number) {
    super.onTick(seconds, frames)
    if (!this.mask) return
    const { frameCount } = this
    if (frameCount < DARK) this.fade(5 * frames, 6 * frames)
    else if (frameCount > LIGHT_AGAIN) this.fade(-6 * frames)
    const shake = GAMESETTINGTYPE.skillShake && shakes[frameCount]
    if (shake) app.sceneModule?.screenShake.init(shake)
  }
  private fade(step: number, maskStep = step) {
    this.alpha = Math.min(Math.max(this.alpha + step, 0), 255)
    this.maskAlpha = Math.min(Math.max(this.maskAlpha + maskStep, 0), 200)
    this.setOpacity(this.alpha)
    this.mask?.setOpacity(this.maskAlpha)
  }

  override stopAndHide() {
    super.stopAndHide()
    this.clearUp()
  }
  override dispose() {
    super.dispose()
    this.clearUp()
  }
  private clearUp() {
    this.startFlash?.dispose()
    this.mask?.dispose()
    this.startFlash = this.mask = undefined
    this.alpha = this.maskAlpha = 0
  }
}
