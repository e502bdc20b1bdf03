import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { print } from '../../core/log'
import { SortedMap } from '../../core/utils/SortedMap'
import type { BuffEffectTemplateInfo } from '../../data/tables/BuffEffectTemplateInfo'

/** What a state forbids or does. */
const STATE = { rooted: 1, disarmed: 2, hidden: 5, invincible: 7, masked: 8, noCollecting: 9, escorting: 11 }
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
    if (record.states.includes(STATE.noCollecting)) this.fighter.stopCollecting()
  }
  removeBuffState(id: number) {
    this.buffEffects.delete(id)
  }
  getBuffState(id: number) {
    return this.buffEffects.get(id)
  }
  clearBuffStates() {
    this.buffEffects.clear()
  }

  /** Shows the effect with the highest priority; the first of equal ones. */
  refreshBuffStates() {
    this.states.clear()
    let shown: BuffEffectTemplateInfo | undefined
    for (const record of this.buffEffects.values()) {
      for (const state of record.states) this.states.add(state)
      if (record.effect !== 0 && record.priority > (shown?.priority ?? -1)) shown = record
    }
    const effectOf = (...types: number[]) => (shown && types.includes(shown.type) ? shown.effect : 0)
    this.effect = effectOf(EFFECT.figure, EFFECT.turningFigure)
    this.isRotate = effectOf(EFFECT.turningFigure) !== 0
    this.scale = effectOf(EFFECT.scale) / 100 || 1
    this.followEffect = effectOf(EFFECT.follower)
    this.announce(gameData.eventTypes.playerInfo_buffStatesUpdate)
  }

  canMove() {
    return !this.states.has(STATE.rooted)
  }
  canFight() {
    return !this.states.has(STATE.disarmed) && !this.isEscorting()
  }
  isHidden() {
    return this.states.has(STATE.hidden)
  }
  isInvincible() {
    return this.states.has(STATE.invincible)
  }
  /** Its figure is translucent. */
  isMaskedState() {
    return this.states.has(STATE.masked)
  }
  canCollect() {
    return !this.states.has(STATE.noCollecting)
  }
  isEscorting() {
    return this.states.has(STATE.escorting)
  }
}
