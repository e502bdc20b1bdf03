import { SPECIAL_WINS } from '../../src/data/club/ClubActivityInfo'
import { onBuffs, tellBuffs } from '../player/buffs'
import type { Realm } from '../Realm'
import { type Club, clubOf, clubsByPower, clubsOf } from './Club'

/** In a row, of the strongest guild before the first battle. */
const EARLIER_WINS = 3
export const isSpecial = (wins: number) => wins > 0 && wins % SPECIAL_WINS === 0

const known = new WeakMap<Realm, Honours>()

interface Honours {
  /** The best guild of the contest. */
  readonly winner: Club | undefined
  /** In a row. */
  readonly wins: number
  /** Those in a row of the guild that it has beaten; 0 for none. */
  readonly endedWins: number
  /** Awards that its leader has given to members: 0 the common one, 1 the special one. */
  readonly allotted: Set<number>
}

/** Whose guild has won is respected. */
onBuffs((role) => {
  const club = clubOf(role)
  const { CLUB_ZHENGBA_WIN: id } = role.realm.templates.buffTemplateList
  return club && club === honoursOf(role.realm).winner ? [{ id, endTime: 0, level: 1 }] : []
})

/** The strongest first. Who founds a guild has to fight before it is among them. */
export const contestantsOf = (realm: Realm) => clubsByPower(realm).filter((club) => club.isContestant)

/** What the last battle of the contest has brought. A guild that is gone leaves its place empty until the next one. */
export function honoursOf(realm: Realm) {
  const honours = known.get(realm) ?? crown(realm, contestantsOf(realm)[0], { wins: EARLIER_WINS, endedWins: 0 })
  const { winner } = honours
  const isThere = !winner || clubsOf(realm).get(winner.clubId) === winner
  return isThere ? honours : crown(realm, undefined, { wins: 0, endedWins: 0 })
}

/** After a battle: who wins again goes on, and who beats the best takes over. */
export function countVictory(realm: Realm, club: Club) {
  const { winner, wins } = honoursOf(realm)
  crown(realm, club, club === winner ? { wins: wins + 1, endedWins: 0 } : { wins: 1, endedWins: wins })
}

function crown(realm: Realm, winner: Club | undefined, wins: Pick<Honours, 'wins' | 'endedWins'>) {
  const honours: Honours = { winner, ...wins, allotted: new Set() }
  const before = known.get(realm)?.winner
  known.set(realm, honours)
  for (const club of new Set([before, winner])) for (const member of club?.members ?? []) tellBuffs(member)
  return honours
}
