import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { print } from '../../core/log'
import { SortedMap } from '../../core/utils/SortedMap'
import type { BuffEffectTemplateInfo } from '../../data/tables/BuffEffectTemplateInfo'
import { BUFFSTATE } from '../../data/world/buffRules'

/** What the effect of a record is. */
const EFFECT = { figure: 1, scale: 3, follower: 4, turningFigure: 5 }

/** What the buffs on a fighter make of it. */
export class RoleBuffState extends EventDispatcher {
  /** A figure on the fighter; 0 for none. */
  effect = 0
  /** It turns. */
  isRotate = false
  /** How large the fighter's own figure is. */
  scale = 1
  /** The figure of what follows; 0 for none. */
  followEffect = 0
  private readonly states = new Set<number>()
  private readonly buffEffects = new SortedMap<BuffEffectTemplateInfo>()

  constructor(private readonly fighter: { stopCollecting(): void }) {
    super()
  }

  /** It counts from `refreshBuffStates` on, as all changes do. */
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

  /** Each effect counts that has a higher priority than those before it. What it leaves as it is stays. */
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
  /** Its figure is translucent. */
  isMaskedState() {
    return this.states.has(BUFFSTATE.masked)
  }
  canCollect() {
    return !this.states.has(BUFFSTATE.noCollecting)
  }
  isEscorting() {
    return this.states.has(BUFFSTATE.escorting)
  }

  // Agreed on, not used yet

  getBuffState(id: number) {
    return this.buffEffects.get(id)
  }
}
