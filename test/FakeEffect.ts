import { vi } from 'vitest'
import { FigureStyleInfo } from '../src/data/player/FigureStyleInfo'
import { DisplayProxy } from '../src/ui/display/DisplayProxy'
import type { ActionCallback, EffectView } from '../src/ui/effects/EffectFactory'

/** A fake effect that records how it is used. */
export class FakeEffect extends DisplayProxy implements EffectView {
  readonly playAction = vi.fn(() => true)
  readonly setStartFrameIndex = vi.fn()
  readonly getCurrentFrameIndex = vi.fn(() => 0)
  readonly stopNewAction = vi.fn()
  readonly startNewAction = vi.fn()
  readonly stopFramePlayback = vi.fn()
  readonly stopAndHide = vi.fn()
  readonly setRecyclable = vi.fn()
  readonly setFiguresLoadedFirstFrame = vi.fn()
  readonly isShown = vi.fn(() => true)
  readonly setInvertY = vi.fn()
  readonly setColor = vi.fn()
  readonly setColorMode = vi.fn()
  override readonly dispose = vi.fn(() => super.dispose())
  /** Tests call these to end the loading of its pictures, and to end its animation. */
  loaded: (() => void) | undefined
  ended: ActionCallback | undefined
  private readonly info = new FigureStyleInfo()

  constructor(readonly id: number) {
    super()
  }
  setLoadedCallback(loaded: () => void) {
    this.loaded = loaded
  }
  setCallback(onEnd: ActionCallback | undefined) {
    this.ended = onEnd
  }
  getInfo() {
    return this.info
  }
  get place() {
    return [this.getPosX(), this.getPosY()]
  }
}
