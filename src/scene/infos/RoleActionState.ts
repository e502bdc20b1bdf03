import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'

// Bits of the state flags
const FIGHTING = 1
const DEAD = 2

/** The state without any automatic action. */
const IDLE = 0
const ATTACKING_TARGET = 1
const AUTO_FIGHT = 2

/** The current actions of a fighter: the flags from the server, and states that only this client knows. */
export class RoleActionState extends EventDispatcher {
  /** The flags from the server. */
  stateFlags = 0x80000001
  /** Whether the fighter is gathering something. */
  isCollecting = false
  /** Whether an attack is playing. Other actions wait for its end. */
  actionAttacking = false
  private clientState = IDLE
  private jumping = false
  private swimming = false

  setStateFlags(flags: number) {
    if (flags === this.stateFlags) return
    this.stateFlags = flags
    this.announce(gameData.eventTypes.playerInfo_actionStateUpdate)
  }
  private hasFlag(bit: number) {
    return (this.stateFlags & (1 << bit)) !== 0
  }
  isFighting() {
    return this.hasFlag(FIGHTING)
  }
  isDead() {
    return this.hasFlag(DEAD)
  }
  isAlive() {
    return !this.isDead()
  }

  canMove(isJumpCheck = true) {
    return this.isAlive() && !(isJumpCheck && this.jumping)
  }
  canJump(isDeadCheck = true) {
    return !this.jumping && !this.swimming && !(isDeadCheck && this.isDead())
  }
  canFight() {
    return this.isAlive() && !this.jumping
  }
  /** Whether another action may interrupt the current one. */
  getCanCancelAnima() {
    return !this.jumping
  }

  isIdleState() {
    return this.clientState === IDLE
  }
  clearClientState() {
    this.setClientState(IDLE)
  }
  isAttackingTarget() {
    return this.clientState === ATTACKING_TARGET
  }
  setAttackingTarget() {
    this.setClientState(ATTACKING_TARGET)
  }
  isAutoFighting() {
    return this.clientState === AUTO_FIGHT
  }
  setAutoFight() {
    this.setClientState(AUTO_FIGHT)
  }
  private setClientState(state: number) {
    if (state === this.clientState) return
    this.clientState = state
    this.announceChange()
  }

  getJumping() {
    return this.jumping
  }
  setJumping(isJumping: boolean) {
    if (isJumping === this.jumping) return
    this.jumping = isJumping
    this.announceChange()
  }
  getSwimming() {
    return this.swimming
  }
  setSwimming(isSwimming: boolean) {
    if (isSwimming === this.swimming) return
    this.swimming = isSwimming
    this.announceChange()
  }
  private announceChange() {
    this.announce(gameData.eventTypes.playerInfo_clientStateUpdate)
  }
}
