import { app, gameData } from '../../core/app'
import type { ParticleEffect } from '../../data/effects/ParticleEffectList'
import type { EngineNode, Point } from '../../platform/engine/EngineNode'

/** Positions in pixels of the map. */
interface Aim {
  /** The place where the effect is shown. */
  at: Readonly<Point>
  from: Readonly<Point>
  to: Readonly<Point>
  /** Clockwise. */
  degrees: number
}

export function playParticle(particle: ParticleEffect, { at, from, to, degrees }: Aim) {
  const { screenLayer, setAngle, setRotate } = particle.getEffectInfo()
  if (screenLayer) particle.setTopContainer(app.layerManager.screenEffectLayer)
  else particle.move(at.x, -at.y)
  particle.setSelfPos(from)
  particle.setTargetPos(to)
  if (setAngle) particle.setAngle(degrees)
  if (setRotate) particle.setRotate(degrees)
  particle.play()
}

/** Plays a figure once. */
export function playFigure(effectId: number, container: EngineNode, at: Readonly<Point>, degrees = 0) {
  const effect = gameData.sceneEffectCache.takeEffect(effectId)
  if (!effect) return
  effect.init(container)
  effect.move(at.x, at.y)
  effect.setRotate(degrees)
  effect.playAction()
}
