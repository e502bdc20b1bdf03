import type { Realm } from '../Realm'
import { league } from './league'
import { pairs } from './pairs'
import { pavilion } from './pavilion'
import { sports } from './sports'

/** Battles between players. */
export function wars(realm: Realm) {
  for (const part of [sports, pavilion, pairs, league]) part(realm)
}
