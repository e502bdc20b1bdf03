import { SlideProgressBar } from '../bars/SlideProgressBar'
import { NxNode } from '../display/NxNode'
import { onPress } from '../display/onPress'
import type { countSlider } from './CountSlider.layout'

interface CountSliderOptions {
  total: number
  value: number
  /** Converts a position between two counts to a count. By default it is rounded down. */
  round?: (steps: number) => number
  onChange: (count: number) => void
}

/** Chooses a count from 1 up with a slider, a plus and a minus. */
export class CountSlider extends NxNode<typeof countSlider> {
  private count: number
  private readonly bar = this.getChildByName('bar').addChild(
    new SlideProgressBar(262, { ground: 5, fill: 6, knob: false }),
  )

  constructor(private readonly options: CountSliderOptions) {
    super('countSlider.ExportJson')
    const { total, value, round = Math.floor } = options
    this.count = value
    this.bar.setSlideCallBack((percent) => this.choose(round((percent / 100) * total)))
    onPress(this.getChildByName('addBtn'), () => this.step(1))
    onPress(this.getChildByName('reduceBtn'), () => this.step(-1))
    this.step(0)
  }

  /** Changes the count and moves the thumb. */
  private step(by: number) {
    this.choose(this.count + by)
    this.bar.setPercent((this.count / this.options.total) * 100)
    this.bar.setSlideCount(this.count)
  }
  private choose(count: number) {
    const value = Math.min(Math.max(count, 1), this.options.total)
    if (value === this.count) return
    this.count = value
    this.bar.setSlideCount(value)
    this.options.onChange(value)
  }
}
