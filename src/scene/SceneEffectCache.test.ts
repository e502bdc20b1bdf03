import { beforeEach, expect, it, vi } from 'vitest'
import { TestClient } from '../../test/client'
import { FakeEffect } from '../../test/FakeEffect'
import { FakeParticle } from '../../test/FakeParticle'
import { app, gameData } from '../core/app'
import type { SceneEffectCache } from './SceneEffectCache'

let cache: SceneEffectCache
beforeEach(async () => {
  await TestClient.start()
  cache = gameData.sceneEffectCache
})

it('keeps one scripted effect for the own role and one for all others', () => {
  const { sceneEffectLayer, screenEffectLayer } = app.layerManager
  gameData.particleEffectList.effectInfos.set(5, { cls: FakeParticle, duration: 1 })
  const particle = cache.getParticle(5)
  expect(cache.getParticle(5, screenEffectLayer)).toBe(particle)
  expect(particle?.setTopContainer).toHaveBeenLastCalledWith(screenEffectLayer)
  const other = cache.getOtherParticle(5)
  expect(other).not.toBe(particle)
  expect(other?.setTopContainer).toHaveBeenLastCalledWith(sceneEffectLayer)
  expect(cache.getParticle(6)).toBeUndefined()
  cache.clearAll()
  expect([particle?.dispose, other?.dispose].map((dispose) => vi.mocked(dispose)?.mock.calls.length)).toEqual([1, 1])
})

it('reuses a figure effect after resetting it', () => {
  app.effectFactory.registerMaker((id) => new FakeEffect(id))
  const first = cache.takeEffect(7) as FakeEffect
  first.setRotate(90)
  const [[giveBack]] = first.setRecyclable.mock.calls as [[() => void]]
  giveBack()
  giveBack()
  expect([cache.takeEffect(8) === first, cache.takeEffect(7) === first, first.getRotate()]).toEqual([false, true, 0])
  expect(cache.takeEffect(7)).not.toBe(first)
})

it('reuses a number for others of the same length', () => {
  const label = cache.getNumView('123')
  label.setString('123')
  cache.pushBackNumView(label)
  expect([cache.getNumView('12') === label, cache.getNumView('999') === label]).toEqual([false, true])
})

it('keeps a hit only once, even if it is returned twice', () => {
  const hit = cache.getBehavior()
  cache.pushBackBehavior(hit)
  cache.pushBackBehavior(hit)
  expect([cache.getBehavior() === hit, cache.getBehavior() === hit]).toEqual([true, false])
})
