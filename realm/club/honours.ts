import { SPECIAL_WINS } from '../../src/data/club/ClubActivityInfo'
import { onBuffs, tellBuffs } from '../player/buffs'
import { growAnew, onGrow, WHOLE } from '../player/growth'
import type { Realm } from '../Realm'
import { type Club, clubOf, clubsByPower, clubsOf } from './Club'

/** In a row, of the strongest guild before the first battle. */
const EARLIER_WINS = 3
/** What the first win in a row brings, and each later one. */
const [FIRST_SHARE, LATER_SHARE] = [0.1, 0.05]
/** The shares of life, attack, defence and piercing. */
const RAISED = [9, 10, 13, 19]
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

/** Members of the best guild have more life, attack, defence and piercing, and again more with each win. */
onGrow((role) => {
  const { winner, wins } = honoursOf(role.realm)
  if (!winner || clubOf(role) !== winner) return []
  const value = (FIRST_SHARE + LATER_SHARE * (wins - 1)) * WHOLE
  return RAISED.map((id) => ({ id, value }))
})

function crown(realm: Realm, winner: Club | undefined, wins: Pick<Honours, 'wins' | 'endedWins'>) {
  const honours: Honours = { winner, ...wins, allotted: new Set() }
  const before = known.get(realm)?.winner
  known.set(realm, honours)
  for (const member of [before, winner].flatMap((club) => club?.members ?? [])) {
    tellBuffs(member)
    growAnew(member)
  }
  return honours
}
