import { vi } from 'vitest'
import { DisplayProxy } from '../src/ui/display/DisplayProxy'
import type { EffectView } from '../src/ui/effects/EffectFactory'

/** Stands for an effect in tests, which then look at what became of it. */
export class FakeEffect extends DisplayProxy implements EffectView {
  readonly playAction = vi.fn()
  readonly setColor = vi.fn()
  override readonly dispose = vi.fn(() => super.dispose())
  loaded: (() => void) | undefined

  constructor(readonly id: number) {
    super()
  }
  setLoadedCallback(loaded: () => void) {
    this.loaded = loaded
  }
  get place() {
    return [this.getPosX(), this.getPosY()]
  }
}
