import type { Realm } from '../Realm'
import { applications } from './applications'
import { banquet } from './banquet'
import { contest } from './contest'
import { founding } from './founding'
import { governance } from './governance'
import { hongbaos } from './hongbaos'
import { invitations } from './invitations'
import { lessons } from './lessons'
import { members } from './members'
import { posts } from './posts'
import { warehouse } from './warehouse'
import { welfare } from './welfare'

const community = [members, applications, invitations, posts, founding, governance]
const activities = [welfare, warehouse, hongbaos, lessons, banquet, contest]

/** Players form guilds, lead them, and do things together. */
export function clubs(realm: Realm) {
  for (const part of [...community, ...activities]) part(realm)
}
