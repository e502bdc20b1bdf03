import type { Realm } from '../Realm'
import { buying } from './buying'
import { neighbourTrade } from './neighbourTrade'
import { selling } from './selling'
import { tradeRecords } from './trade'

/** Players and neighbours sell items to each other. */
export function markets(realm: Realm) {
  for (const part of [selling, buying, tradeRecords, neighbourTrade]) part(realm)
}
