import { SelfPlayerRecord } from '../src/net/wire/roleRecords'
import { keepFor } from './keepFor'
import type { Player } from './Player'
import type { Realm } from './Realm'

/**
 * A role of the realm, online or offline. The data that the client knows of its own role is kept in the form in which
 * it is sent.
 */
export class Role extends SelfPlayerRecord {
  levelUpTime: number
  lastPlayed: number
  /** The player who is playing this role, or `undefined`. */
  player: Player | undefined

  constructor(
    readonly realm: Realm,
    readonly roleId: number,
    /** In seconds, like all times here. */
    readonly createTime: number,
    values: SelfPlayerRecord,
  ) {
    super(values)
    this.levelUpTime = createTime
    this.lastPlayed = createTime
  }
}

/**
 * Keeps an object of a feature for every role. It is made on first use:
 *
 *     const bagOf = keepForRoles(() => ({ items: new Map<number, ItemRecord>() }))
 *     realm.on(BagSortRequest, (player) => sort(bagOf(player.role).items))
 */
export const keepForRoles = <T extends object>(make: (role: Role) => T) => keepFor(make)
