import { vi } from 'vitest'
import type { ParticleEffect, ParticleEffectInfo } from '../src/data/effects/ParticleEffectList'
import type { EngineNode } from '../src/platform/engine/EngineNode'

/** A fake scripted effect that records how it is played. */
export class FakeParticle implements ParticleEffect {
  readonly setTopContainer = vi.fn()
  readonly setBottomContainer = vi.fn()
  readonly move = vi.fn()
  readonly setSelfPos = vi.fn()
  readonly setTargetPos = vi.fn()
  readonly setAngle = vi.fn()
  readonly setRotate = vi.fn()
  readonly setFaceDirection = vi.fn()
  readonly play = vi.fn()
  readonly stopAndHide = vi.fn()
  readonly dispose = vi.fn()

  constructor(
    _container: EngineNode,
    private readonly info: ParticleEffectInfo,
  ) {}
  getEffectInfo() {
    return this.info
  }
}
