import { MOST_ANGER } from '../../src/data/boss/bossRules'
import { BossAngerAnswer } from '../../src/net/boss/bossMessages'
import { openScene } from '../scene/openScene'
import { Visit } from './Visit'

/** Anger grows by 1 every PATIENCE seconds, and by OFFENCE for each killed boss. */
const PATIENCE = 5
const OFFENCE = 20

/** The void realm. All players share its bosses. Each has an anger value that grows until the player has to leave. */
export class VoidVisit extends Visit {
  /** The client counts down 30 seconds, then 10. */
  protected override readonly lingering = 45
  private anger = 0

  override get scene() {
    return openScene(this.realm, this.copy.mapId)
  }
  protected override proceed() {
    if (this.age % PATIENCE === 0) this.enrage(1)
  }
  /** Call this when the player has killed a boss. */
  offend() {
    this.enrage(OFFENCE)
  }
  private enrage(amount: number) {
    this.anger = Math.min(MOST_ANGER, this.anger + amount)
    if (this.anger === MOST_ANGER) this.finishedAt ??= this.realm.now()
    this.tellMore()
  }
  override tellMore() {
    this.send(BossAngerAnswer, { value: this.anger, time: this.realm.seconds })
  }
}
