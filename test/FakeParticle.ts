import { vi } from 'vitest'
import type { ParticleEffect, ParticleEffectInfo } from '../src/data/effects/ParticleEffectList'
import type { EngineNode } from '../src/platform/engine/EngineNode'

/** Stands for a scripted effect in tests, which then look at how it was played. */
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
