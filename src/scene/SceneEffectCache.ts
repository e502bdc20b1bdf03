import { app, gameData } from '../core/app'
import { KeyedPool } from '../core/utils/KeyedPool'
import type { ParticleEffect } from '../data/effects/ParticleEffectList'
import { COMMONSTATICTYPE } from '../data/types/CommonStaticType'
import type { EngineNode } from '../platform/engine/EngineNode'
import type { EffectView } from '../ui/effects/EffectFactory'
import { ImageNumberLabel } from '../ui/number/ImageNumberLabel'
import { RoleBehitBehavior } from './behaviours/RoleBehitBehavior'
import { ScreenFlashBoard } from './effects/ScreenFlashBoard'
import type { SceneMonsterInfo } from './infos/SceneMonsterInfo'
import { SceneMonster } from './views/SceneMonster'
import { SkillNamePopup } from './views/SkillNamePopup'

/** Pools objects of which the map needs many. Do not use an object any more after returning it. */
export class SceneEffectCache {
  /** All skills share this flash. */
  readonly screenFlash = new ScreenFlashBoard()
  // One per effect, however often it is requested
  private readonly particles = new Map<number, ParticleEffect>()
  private readonly otherParticles = new Map<number, ParticleEffect>()
  /** By figure id. */
  private readonly effects = new KeyedPool<EffectView>()
  private readonly monsters = new KeyedPool<SceneMonster>()
  /** By text length, because the labels keep their digits. */
  private readonly numbers = new KeyedPool<ImageNumberLabel>()
  private readonly skillNames = new KeyedPool<SkillNamePopup>()
  private readonly behaviors = new KeyedPool<RoleBehitBehavior>()

  // Scripted effects

  /** Returns `undefined` for an unknown id. */
  getParticle(effectId: number, container?: EngineNode) {
    return getParticleFrom(this.particles, effectId, container)
  }
  /** For the skills of other players, which may play at the same time. */
  getOtherParticle(effectId: number, container?: EngineNode) {
    return getParticleFrom(this.otherParticles, effectId, container)
  }
  clearOtherParticle() {
    clearParticles(this.otherParticles)
  }
  /** Call this when the map changes, because effects belong to the map on which they began. */
  stopParticles() {
    this.screenFlash.hide()
    for (const particle of [...this.particles.values(), ...this.otherParticles.values()]) particle.stopAndHide()
  }

  // Figures that play once and return by themselves

  /** Its position is in pixels of the map, with y pointing down. */
  takeEffect(effectId: number) {
    const idle = this.effects.take(effectId)
    if (idle) return idle
    const options = { invertY: true, disposeOnEnd: false, loadKind: COMMONSTATICTYPE.releaseNever }
    const effect = app.effectFactory.create(effectId, options)
    effect?.setRecyclable(() => this.recycleEffect(effect, effectId))
    return effect
  }
  recycleEffect(effect: EffectView, effectId: number) {
    effect.init(undefined)
    effect.setRotate(0)
    effect.setScale(1)
    effect.setAlpha(255)
    this.effects.giveBack(effect, effectId)
  }

  // Monsters

  /** Returns a view for the monster. */
  getMonster(info: SceneMonsterInfo) {
    return this.monsters.take(info.template?.figureId) ?? new SceneMonster()
  }
  recycleMonster(view: SceneMonster, info: SceneMonsterInfo) {
    this.monsters.giveBack(view, info.template?.figureId)
  }
  clearMonsterPool() {
    this.monsters.clear()
  }

  // Numbers and names over fighters

  getNumView(text: string) {
    return this.numbers.take(text.length) ?? new ImageNumberLabel()
  }
  pushBackNumView(view: ImageNumberLabel) {
    view.removeFromParent()
    this.numbers.giveBack(view, view.getString().length)
  }
  getSkillName(skillId: number) {
    const popup = this.skillNames.take() ?? new SkillNamePopup()
    popup.setSkillNameImage(skillId)
    return popup
  }
  pushBackSkillName(popup: SkillNamePopup) {
    this.skillNames.giveBack(popup)
  }

  // Hits

  getBehavior() {
    return this.behaviors.take() ?? new RoleBehitBehavior()
  }
  pushBackBehavior(behavior: RoleBehitBehavior) {
    behavior.clear()
    this.behaviors.giveBack(behavior)
  }
  clearBehaviors() {
    this.behaviors.clear()
  }

  clearAll() {
    this.screenFlash.hide()
    clearParticles(this.particles)
    this.clearOtherParticle()
    this.effects.clear()
    this.clearMonsterPool()
    this.numbers.clear()
    this.skillNames.clear()
    this.clearBehaviors()
  }
}

function getParticleFrom(
  particles: Map<number, ParticleEffect>,
  effectId: number,
  container: EngineNode = app.layerManager.sceneEffectLayer,
) {
  const info = gameData.particleEffectList.effectInfos.get(effectId)
  if (!info) return undefined
  const particle = particles.get(effectId) ?? new info.cls(container, info)
  particles.set(effectId, particle)
  particle.setTopContainer(container)
  return particle
}
function clearParticles(particles: Map<number, ParticleEffect>) {
  for (const particle of particles.values()) particle.dispose()
  particles.clear()
}
