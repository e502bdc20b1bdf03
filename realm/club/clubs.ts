import type { Realm } from '../Realm'
import { banquet } from './banquet'
import { contest } from './contest'
import { governance } from './governance'
import { hongbaos } from './hongbaos'
import { lessons } from './lessons'
import { membership } from './membership'
import { warehouse } from './warehouse'

export function clubs(realm: Realm) {
  for (const part of [membership, governance, warehouse, hongbaos, lessons, banquet, contest]) part(realm)
}
