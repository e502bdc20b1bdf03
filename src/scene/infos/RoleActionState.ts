import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'

const FIGHTING = 1
const DEAD = 2

/** What the own role does by itself. */
const IDLE = 0
const ATTACKING_TARGET = 1
const AUTO_FIGHT = 2

/** What a fighter is doing: the server's word on it, and what only this client knows. */
export class RoleActionState extends EventDispatcher {
  /** The server's bits. */
  stateFlags = 0x80000001
  /** It gathers something. */
  isCollecting = false
  /** An attack plays; other things wait for its end. */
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
  /** Whether something else may play before the present action has ended. */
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
    this.tell()
  }

  getJumping() {
    return this.jumping
  }
  setJumping(isJumping: boolean) {
    if (isJumping === this.jumping) return
    this.jumping = isJumping
    this.tell()
  }
  getSwimming() {
    return this.swimming
  }
  setSwimming(isSwimming: boolean) {
    if (isSwimming === this.swimming) return
    this.swimming = isSwimming
    this.tell()
  }
  private tell() {
    this.announce(gameData.eventTypes.playerInfo_clientStateUpdate)
  }
}
