import { app } from '../../core/app'
import { SOUNDTYPE } from '../../data/types/SoundType'
import { NxNode } from '../display/NxNode'
import { TweenSequence } from '../effects/TweenSequence'
import { TweenKind, TweenStep } from '../effects/TweenStep'
import type { slideBtnItem } from './SlideButtonItem.layout'

/** Distance of the knob from the middle of its track, at either end. */
const WAY = 23

/** A switch whose knob slides from off to on. */
export class SlideButtonItem extends NxNode<typeof slideBtnItem> {
  private readonly track = this.getChildByName('slidebtn')
  private readonly knob = this.getChildByName('btnImg')
  private readonly slide = this.keep(new TweenSequence())
  /** Taps are ignored until the knob has arrived. */
  private isMoving = false
  private onChange: ((isOn: boolean) => void) | undefined

  constructor(private isOn = false) {
    super('slideBtnItem.ExportJson')
    this.slide.bindCallback(() => this.arrive())
    this.track.addListener(this, this.toggle)
    this.knob.setPositionX(this.placeOf(isOn))
    this.showTrack()
  }

  /** Changes the state at once. The knob follows. */
  setSelectState(isOn: boolean) {
    this.isOn = isOn
    const [from, to] = [this.placeOf(!isOn), this.placeOf(isOn)]
    const increment = (to - from) * app.ticker.slideFactor
    this.slide.setViewData([new TweenStep(this.knob, TweenKind.x, 0, from, to, { increment })])
    this.slide.startSequence()
  }

  private placeOf(isOn: boolean) {
    return this.track.x + (isOn ? WAY : -WAY)
  }
  private toggle() {
    if (this.isMoving) return
    app.soundManager.playSound(SOUNDTYPE.BTN_CLICK)
    this.isMoving = true
    this.setSelectState(!this.isOn)
  }
  private arrive() {
    this.isMoving = false
    this.showTrack()
    this.onChange?.(this.isOn)
  }
  private showTrack() {
    this.track.setFrame(`btnNew/ui_slide_btn_bg_${this.isOn ? 2 : 1}.png`)
  }

  // Part of the agreed interface, not called yet

  /** Called when the knob has arrived. */
  bindCallback(onChange: (isOn: boolean) => void) {
    this.onChange = onChange
  }
  getSelectState() {
    return this.isOn
  }
}
