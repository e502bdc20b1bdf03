import { randomUUID } from 'node:crypto'
import { EquipTemplateInfo } from '../../src/data/tables/EquipTemplateInfo'
import { CATEGORYTYPE } from '../../src/data/types/CategoryType'
import { ItemQuality } from '../../src/data/types/ColorType'
import { ClubRecord } from '../../src/net/wire/roleRecords'
import { canUse, wornBagOf } from '../bag/Bag'
import { bagOf } from '../bag/bagOf'
import { mapNamed } from '../named'
import { grow, powerAt } from '../player/growth'
import { newPlayer } from '../player/newPlayer'
import type { Realm } from '../Realm'
import { Role } from '../Role'
import { arrivalOn } from '../scene/arrivalOn'
import { placeOf } from '../scene/placeOf'
import { clubs, type Person, people } from './people'

/** A player who is played by the server. */
export interface Neighbour {
  role: Role
  person: Person
}

/** A random account name, so that nobody can log in as a neighbour. */
const ACCOUNT = randomUUID()
const SERVER_ID = 1
const CLUB_LEVEL = 3
/** The highest quality of their equipment. */
const MAX_QUALITY = ItemQuality.orange
const neighboursByRealm = new WeakMap<Realm, readonly Neighbour[]>()

/**
 * Returns the neighbours: players who are run by the server, as company for people who play alone. They have normal
 * roles, so that players can interact with them:
 *
 *     for (const { role } of neighboursOf(realm)) if (isPresent(role)) invite(role)
 *     const neighbour = neighbourOf(role)
 *     if (neighbour) realm.after(NEIGHBOUR_ANSWER_DELAY, () => accept(role))
 */
export function neighboursOf(realm: Realm) {
  const known = neighboursByRealm.get(realm)
  if (known) return known
  const neighbours = people.map((person) => ({ role: createRole(realm, person), person }))
  neighboursByRealm.set(realm, neighbours)
  // Compute their attributes last, because these may depend on the guilds and so on all neighbours.
  for (const { role } of neighbours) grow(role)
  return neighbours
}
export const anyNeighbour = (realm: Realm) => realm.pick(neighboursOf(realm))
export const neighbourOf = (role: Role) => neighboursOf(role.realm).find((neighbour) => neighbour.role === role)

/** Creates the neighbours before the first player arrives. */
export function neighbours(realm: Realm) {
  neighboursOf(realm)
}

/** Milliseconds until a neighbour answers a request. */
export const NEIGHBOUR_ANSWER_DELAY = 2000

/** Whether the role is online. Neighbours always are. */
export const isPresent = (role: Role) => neighbourOf(role) !== undefined || role.player !== undefined

function createRole(
  realm: Realm,
  { name, home, level, career, careerLevel, club: [clubName, clubJob] = ['', 0] }: Person,
) {
  const clubId = clubs.indexOf(clubName) + 1
  const role = new Role(realm, realm.roles.size + 1, realm.seconds - realm.initialAge, {
    ...newPlayer(ACCOUNT, SERVER_ID, name, career),
    level,
    careerLevel,
    fightValue: powerAt(level, careerLevel),
    touXian: Math.ceil(level / 15),
    vipLevel: careerLevel,
    club: new ClubRecord({ clubId, clubName, clubJob, clubLevel: clubId && CLUB_LEVEL }),
  })
  realm.roles.set(role.roleId, role)
  const mapId = mapNamed(realm, home)
  Object.assign(placeOf(role), { mapId, ...arrivalOn(mapId) })
  equip(role)
  return role
}

/** Wears the best equipment for the neighbour's level. */
function equip(role: Role) {
  const bag = bagOf(role)
  const templates = [...role.realm.templates.itemTemplateList.records.values()]
  const pieces = templates.filter((template) => template instanceof EquipTemplateInfo)
  for (const category of CATEGORYTYPE.personEquipList) {
    const best = pieces.findLast(
      (piece) => piece.category === category && piece.quality <= MAX_QUALITY && canUse(role, piece),
    )
    if (!best) continue
    const before = bag.worn(category)
    if (before) bag.remove(before)
    const rollProperties = (best.fakeRolls[0] ?? []).slice(0, best.effectParams[2])
    bag.put(best.templateId, { bagType: wornBagOf(category), rollProperties })
  }
}
