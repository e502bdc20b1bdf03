import { SelfPlayerRecord } from '../src/net/wire/roleRecords'
import type { Realm } from './Realm'

/** A role of the realm, in the game or not. What the client knows of its own role is kept in the form in which it is sent. */
export class Role extends SelfPlayerRecord {
  levelUpTime: number
  lastPlayed: number

  constructor(
    readonly realm: Realm,
    readonly roleId: number,
    /** Seconds, as all times here. */
    readonly createTime: number,
    values: SelfPlayerRecord,
  ) {
    super(values)
    this.levelUpTime = createTime
    this.lastPlayed = createTime
  }

  /** Whoever plays this role just now. */
  get player() {
    return this.realm.playersInGame.find((player) => player.role === this)
  }
}

/**
 * A plain object that a feature keeps of every role, made when it is first asked for:
 *
 *     const bagOf = keepForRoles(() => ({ items: new Map<number, ItemRecord>() }))
 *     realm.on(BagSortRequest, (player) => sort(bagOf(player.role).items))
 */
export function keepForRoles<T extends object>(make: (role: Role) => T) {
  const kept = new WeakMap<Role, T>()
  return (role: Role) => {
    const known = kept.get(role) ?? make(role)
    kept.set(role, known)
    return known
  }
}
