import type { CopyMissionTemplateInfo } from '../../src/data/tables/CopyMissionTemplateInfo'
import type { CopyTemplateInfo } from '../../src/data/tables/CopyTemplateInfo'
import { ArenaOpponentAnswer } from '../../src/net/arena/arenaMessages'
import { Visit, visitOf } from '../copy/Visit'
import type { Player } from '../Player'
import type { Realm } from '../Realm'
import type { Role } from '../Role'
import { onArrive } from '../scene/onArrive'
import { describe } from '../scene/roleEncoder'
import { sceneRoleOf } from '../scene/SceneRole'
import { Battlefield, duelPlaces } from '../war/Battlefield'

/** A duel in the arena. The client plays it against a copy of the opponent and requests the result. */
export class ArenaVisit extends Visit {
  private readonly camps = duelPlaces(this.realm, this.copy.mapId)
  private readonly field = new Battlefield(this.realm, this.copy.mapId, { camps: this.camps })

  constructor(
    realm: Realm,
    copy: CopyTemplateInfo,
    mission: CopyMissionTemplateInfo,
    private readonly opponent: Role,
    private readonly onEnd: (player: Player, isWin: boolean) => void,
  ) {
    super(realm, copy, mission)
  }
  override get scene() {
    return this.field
  }

  showOpponent(player: Player) {
    const double = describe(sceneRoleOf(this.opponent))
    player.send(ArenaOpponentAnswer, { ...double, ...this.camps[1], hp: double.maxHp, stateFlags: 0, warStates: [2] })
  }
  finish(role: Role) {
    this.finishedAt = this.realm.now()
    this.leave(role)
  }
  /** The client's fight is won by the role with the higher power. Leaving early counts as a defeat. */
  protected override sendResult(player: Player) {
    this.onEnd(player, this.finishedAt !== undefined && player.role.fightValue > this.opponent.fightValue)
  }
}

// Send the opponent after the client has its own role.
onArrive(({ role, player }) => {
  const visit = visitOf(role)
  if (player && visit instanceof ArenaVisit) visit.showOpponent(player)
})
