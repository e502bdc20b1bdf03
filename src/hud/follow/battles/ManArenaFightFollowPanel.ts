import { app } from '../../../core/app'
import type { FrameCallback } from '../../../core/FrameTicker'
import type { AttackInfo } from '../../../scene/behaviours/AttackInfo'
import type { ScenePlayerInfo } from '../../../scene/infos/ScenePlayerInfo'
import { notifyAtEnd } from '../../../ui/display/notifyAtEnd'
import { onPress } from '../../../ui/display/onPress'
import { WarFightFollowPanel } from './WarFightFollowPanel'

/** The state flags of a dead fighter, as the server would send them. */
const DEAD = 0x80000004
/** Frames from the opponent's arrival to the first attack. */
const START_DELAY = 240
/** Frames from the last attack to the end. */
const END_DELAY = 42
/** Points from the own role to the middle between both. */
const HALF_WAY = 290

/**
 * A fight in the arena. Only the player sees it: it is calculated from the battle power of both, and can be skipped.
 */
export class ManArenaFightFollowPanel extends WarFightFollowPanel {
  private readonly skipBtn = this.addChild(app.uiFactory.newNxImageButton())
  /** The attacks of each side, in reverse order. */
  private attacks: [own: AttackInfo[], other: AttackInfo[]] = [[], []]
  private framesToWait = 0
  private afterWait = () => {}
  private isOver = false

  override prepare() {
    super.prepare()
    this.skipBtn.setFrame('btnNew/ui_btn13.png')
    this.skipBtn.setCaption('跳过动画')
    this.skipBtn.setPosition(820, -530)
    this.skipBtn.setVisible(false)
    onPress(this.skipBtn, () => this.forceEnd())
    // Request the result from the server.
    notifyAtEnd(this, () => app.manArenaMessageSender.sendAskResult())
  }
  protected override begin() {
    this.skipBtn.setVisible(true)
  }
  /** Ends the fight if no opponent has come, because otherwise the player could not leave. */
  protected override onTimeOver() {
    if (!this.opponent) this.dispose()
  }
  protected override getMySide() {
    return 0
  }

  protected override meet(opponent: ScenePlayerInfo) {
    super.meet(opponent)
    const { selfRole } = this
    if (!selfRole) return
    const { viewController, moviceDataUtil } = this.controller.sceneModule
    const { x, y } = selfRole.scenePos
    viewController.setForseMapCenter({ x: x + HALF_WAY, y }, true)
    this.attacks = moviceDataUtil.createClientPlayerBehaviorList(selfRole, opponent)
    this.wait(START_DELAY, () => this.everyFrame(this.fight))
  }
  private get selfRole() {
    return this.controller.sceneInfo.roleList.selfRole
  }

  private wait(frames: number, act: () => void) {
    this.framesToWait = frames
    this.afterWait = act
    this.everyFrame(this.tickWait)
  }
  private readonly tickWait: FrameCallback = (_seconds, frames) => {
    this.framesToWait -= frames
    if (this.framesToWait > 0) return
    app.ticker.removeFrameCallback(this.tickWait, this)
    this.afterWait()
  }

  /** Lets both strike as soon as the own role has finished its last attack. */
  private readonly fight = () => {
    const { selfRole, opponent, attacks } = this
    if (!selfRole || !opponent || selfRole.actionState.actionAttacking) return
    const own = attacks[0].pop()
    const other = attacks[1].pop()
    if (!own || !other) return this.forceEnd()
    strike(selfRole, opponent, own)
    strike(opponent, selfRole, other)
  }
  /** Kills the weaker fighter, or the own role if both are equal. */
  private forceEnd() {
    const { selfRole, opponent } = this
    if (!selfRole || !opponent || this.isOver) return
    this.isOver = true
    app.ticker.removeFrameCallback(this.fight, this)
    const loser = selfRole.getFightValue() > opponent.getFightValue() ? opponent : selfRole
    loser.setStateFlags(DEAD)
    loser.setHp(0, loser.getMaxHp())
    this.wait(END_DELAY, () => this.dispose())
  }
}

function strike(attacker: ScenePlayerInfo, target: ScenePlayerInfo, attack: AttackInfo) {
  attacker.startAttack(attack)
  target.addBehitBehavior(attack)
  target.setHp(target.getHp() + (attack.hits[0]?.hpChanges[0] ?? 0), target.getMaxHp())
}
