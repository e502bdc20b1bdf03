import { MAX_ANGER } from '../../src/data/boss/bossRules'
import { BossAngerAnswer } from '../../src/net/boss/bossMessages'
import { openScene } from '../scene/openScene'
import { Visit } from './Visit'

/** Seconds in which the anger grows by 1. */
const ANGER_INTERVAL = 5
/** The anger that each killed boss adds. */
const ANGER_PER_BOSS = 20

/** The void realm. All players share its bosses. Each has an anger value that grows until the player has to leave. */
export class VoidVisit extends Visit {
  /** The client counts down 30 seconds, then 10. */
  protected override readonly secondsAfterEnd = 45
  private anger = 0

  override get scene() {
    return openScene(this.realm, this.copy.mapId)
  }
  protected override tick() {
    if (this.age % ANGER_INTERVAL === 0) this.addAnger(1)
  }
  /** Call this when the player has killed a boss. */
  onBossKill() {
    this.addAnger(ANGER_PER_BOSS)
  }
  private addAnger(amount: number) {
    this.anger = Math.min(MAX_ANGER, this.anger + amount)
    if (this.anger === MAX_ANGER) this.finishedAt ??= this.realm.now()
    this.sendState()
  }
  override sendState() {
    this.send(BossAngerAnswer, { value: this.anger, time: this.realm.seconds })
  }
}
