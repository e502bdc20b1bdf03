import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { print } from '../../core/log'
import { SortedMap } from '../../core/utils/SortedMap'
import type { BuffEffectTemplateInfo } from '../../data/tables/BuffEffectTemplateInfo'
import { BUFFSTATE } from '../../data/world/buffRules'

/** The types of a record's `effect`. */
const EFFECT = { figure: 1, scale: 3, follower: 4, turningFigure: 5 }

/** The combined effects of all buffs on a fighter. */
export class RoleBuffState extends EventDispatcher {
  /** The id of a figure on the fighter; 0 = none. */
  effect = 0
  /** Whether the figure rotates. */
  isRotate = false
  /** The scale of the fighter's own figure. */
  scale = 1
  /** The id of a figure that follows the fighter; 0 = none. */
  followEffect = 0
  private readonly states = new Set<number>()
  private readonly buffEffects = new SortedMap<BuffEffectTemplateInfo>()

  constructor(private readonly fighter: { stopCollecting(): void }) {
    super()
  }

  /** Takes effect with the next `refreshBuffStates`, like all changes. */
  addBuffState(id: number) {
    print('添加buff状态', id)
    const record = gameData.templates.buffEffectTemplateList.getTemplate(id)
    if (!record) return
    this.buffEffects.set(id, record)
    if (record.states.includes(BUFFSTATE.noCollecting)) this.fighter.stopCollecting()
  }
  removeBuffState(id: number) {
    this.buffEffects.delete(id)
  }
  clearBuffStates() {
    this.buffEffects.clear()
  }

  /** Applies each effect that has a higher priority than those before it. Values that it does not set are kept. */
  refreshBuffStates() {
    this.states.clear()
    this.effect = 0
    this.isRotate = false
    this.scale = 1
    this.followEffect = 0
    let highest = -1
    for (const { states, effect, priority, type } of this.buffEffects.values()) {
      for (const state of states) this.states.add(state)
      if (effect === 0 || priority <= highest) continue
      highest = priority
      this.takeEffect(type, effect)
    }
    this.announce(gameData.eventTypes.playerInfo_buffStatesUpdate)
  }
  private takeEffect(type: number, value: number) {
    switch (type) {
      case EFFECT.figure:
      case EFFECT.turningFigure:
        this.effect = value
        this.isRotate = type === EFFECT.turningFigure
        break
      case EFFECT.scale:
        this.scale = value / 100
        break
      case EFFECT.follower:
        this.followEffect = value
        break
    }
  }

  canMove() {
    return !this.states.has(BUFFSTATE.rooted)
  }
  canFight() {
    return !this.states.has(BUFFSTATE.disarmed) && !this.isEscorting()
  }
  isHidden() {
    return this.states.has(BUFFSTATE.hidden)
  }
  isInvincible() {
    return this.states.has(BUFFSTATE.invincible)
  }
  /** Whether the figure is translucent. */
  isMaskedState() {
    return this.states.has(BUFFSTATE.masked)
  }
  canCollect() {
    return !this.states.has(BUFFSTATE.noCollecting)
  }
  isEscorting() {
    return this.states.has(BUFFSTATE.escorting)
  }

  // Part of the agreed interface, not called yet

  getBuffState(id: number) {
    return this.buffEffects.get(id)
  }
}
