import { gainExp } from '../player/experience'
import { Visit } from './Visit'

const EXP_PER_LEVEL = 100
const STEPS = 30

/** The guild sits together; that alone brings experience. */
export class QuizVisit extends Visit {
  override readonly delay = 0

  override kill() {
    const player = this.role.player
    if (player) gainExp(player, this.role.level * EXP_PER_LEVEL)
    if (++this.kills === STEPS) this.finishedAt = this.role.realm.now()
  }
  override settle() {}
}
