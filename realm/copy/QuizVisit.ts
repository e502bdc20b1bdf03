import { type Club, clubOf } from '../club/Club'
import { gainExp } from '../player/experience'
import type { Scene } from '../scene/Scene'
import { Visit } from './Visit'

const EXP_PER_LEVEL = 50
/** Seconds. */
const SITTING = 60

/** The academy of each guild. */
const academies = new WeakMap<Club, Scene>()

/** The guild sits together; that alone brings experience. */
export class QuizVisit extends Visit {
  override readonly delay = 0

  override get scene() {
    const [role] = this.players
    const club = role && clubOf(role)
    const academy = (club && academies.get(club)) ?? super.scene
    if (club) academies.set(club, academy)
    return academy
  }
  protected override proceed() {
    for (const { level, player } of this.guests.keys()) if (player) gainExp(player, level * EXP_PER_LEVEL)
    if (this.age >= SITTING) this.finishedAt = this.realm.now()
  }
}
