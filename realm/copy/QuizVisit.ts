import { CUP_CONTRIBUTION, CUPS } from '../../src/data/club/clubRules'
import { CopyCollectAnswer } from '../../src/net/copy/copyMessages'
import { timeLeft } from '../activity/hours'
import { type Club, clubOf, contribute } from '../club/Club'
import { keepForToday } from '../daily/days'
import { findNamed } from '../named'
import { gainExp } from '../player/experience'
import type { Role } from '../Role'
import { growCollects } from '../scene/collects'
import { Scene } from '../scene/Scene'
import type { SceneRole } from '../scene/SceneRole'
import { Visit } from './Visit'

/** Experience for each level in each payment. */
const EXP_PER_LEVEL = 50
/** Seconds between two payments. */
const PAY_INTERVAL = 5
/** Cups of wine that the role may still drink today. */
const wineOf = keepForToday(() => ({ cups: CUPS }))

class QuizRoom extends Scene {
  override onGather({ role }: SceneRole) {
    const wine = wineOf(role)
    if (!wine.cups) return
    wine.cups--
    if (clubOf(role)) contribute(role, CUP_CONTRIBUTION)
    sendWine(role)
  }
}
const sendWine = (role: Role) =>
  role.player?.send(CopyCollectAnswer, { counts: new Map([[findNamed(role.realm, '状元红'), wineOf(role).cups]]) })

/** The room of each guild. */
const rooms = new WeakMap<Club, QuizRoom>()

/** Guild members sit together and drink. They gain experience just by being there. */
export class QuizVisit extends Visit {
  override readonly delay = 0
  protected override readonly wholeTime = timeLeft(this.realm, this.copy.id)
  private readonly room = new QuizRoom(this.realm, this.copy.mapId)

  override get scene() {
    const [role] = this.players
    const club = role && clubOf(role)
    const room = (club && rooms.get(club)) ?? this.room
    if (club) rooms.set(club, room)
    return room
  }
  protected override tick() {
    for (const role of this.players) if (!clubOf(role)) this.leave(role)
    const { scene } = this
    if (![...scene.collects].length) growCollects(scene)
    // Pays at fixed intervals instead of on entry, so that re-entering earns nothing.
    if (!this.age || this.age % PAY_INTERVAL) return
    for (const { level, player } of this.guests.keys()) if (player) gainExp(player, level * EXP_PER_LEVEL)
  }
  override sendEntry(role: Role, options?: { entries?: number; isBack?: boolean }) {
    super.sendEntry(role, options)
    sendWine(role)
  }
}
