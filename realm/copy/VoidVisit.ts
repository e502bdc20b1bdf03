import { BossAngerAnswer } from '../../src/net/boss/bossMessages'
import { Visit } from './Visit'

const STEP = 4
const FULL = 100

/** The void realm has only its bosses, and an anger that grows until the player has to go. */
export class VoidVisit extends Visit {
  private anger = 0

  override kill() {
    this.anger = Math.min(FULL, this.anger + STEP)
    if (this.anger === FULL) this.finishedAt = this.role.realm.now()
    this.tellMore()
  }
  override tellMore() {
    this.send(BossAngerAnswer, { value: this.anger, time: this.role.realm.seconds })
  }
  override settle() {}
}
