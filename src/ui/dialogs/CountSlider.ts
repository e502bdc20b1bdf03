import { NxNode } from '../display/NxNode'
import type { countSlider } from './CountSlider.layout'
import { onPress } from './onPress'

interface CountSliderOptions {
  total: number
  value: number
  /** What a place between two counts means; the smaller one unless this says otherwise. */
  round?: (steps: number) => number
  onChange: (count: number) => void
}

/** A count from 1 up, chosen with a knob, a plus and a minus. */
export class CountSlider extends NxNode<typeof countSlider> {
  private count: number
  private readonly track = this.getChildByName('track')
  private readonly knob = this.getChildByName('knob')

  constructor(private readonly options: CountSliderOptions) {
    super('countSlider.ExportJson')
    this.count = options.value
    const drag = (_knob: unknown, _phase: unknown, x: number, y: number) => this.slideTo(this.track.toLocal(x, y).x)
    this.knob.addListener(this, undefined, { onBegan: drag, onMoved: drag, onEnded: drag })
    onPress(this.getChildByName('addBtn'), () => this.step(1))
    onPress(this.getChildByName('reduceBtn'), () => this.step(-1))
    this.show(this.count / options.total)
  }

  private step(by: number) {
    const { total } = this.options
    this.choose(Math.min(Math.max(this.count + by, 1), total))
    this.show(this.count / total)
  }
  /** The knob stays under the finger, from the place of one on. */
  private slideTo(x: number) {
    const { total, round = Math.floor } = this.options
    const share = Math.min(Math.max(x / this.track.width, 1 / total), 1)
    this.choose(Math.max(1, round(share * total)))
    this.show(share)
  }

  private choose(count: number) {
    if (count === this.count) return
    this.count = count
    this.options.onChange(count)
  }
  private show(share: number) {
    this.knob.setPositionX(this.track.x + (share - 0.5) * this.track.width)
    this.getChildByName('bar').setPercent(share * 100)
    this.getChildByName('countLabel').setString(this.count)
  }
}
