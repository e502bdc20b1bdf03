import { SPECIAL_WINS } from '../../src/data/club/ClubActivityInfo'
import { onBuffs, sendBuffs } from '../player/buffs'
import { onGrow, updateAttributes, WHOLE_RATE } from '../player/growth'
import type { Realm } from '../Realm'
import { type Club, clubOf, clubsByPower, clubsOf } from './Club'

/** Wins in a row that the strongest guild has before the first contest. */
const EARLIER_WINS = 3
/** The bonus for the first win in a row. */
const FIRST_SHARE = 0.1
/** The bonus for each later win in a row. */
const LATER_SHARE = 0.05
/** The attributes for the percentages of life, attack, defence and piercing. */
const RAISED_ATTRIBUTES = [9, 10, 13, 19]
export const isSpecial = (wins: number) => wins > 0 && wins % SPECIAL_WINS === 0

const known = new WeakMap<Realm, Honours>()

interface Honours {
  /** The winner of the last contest. */
  readonly winner: Club | undefined
  /** The guild that the winner has defeated. Before the first contest, there is none. */
  readonly second: Club | undefined
  /** The winner's wins in a row. */
  readonly wins: number
  /** The wins in a row of the previous winner that this victory has ended. 0 = none. */
  readonly endedWins: number
  /** Rewards that the leader has already given to members: 0 = common, 1 = special. */
  readonly allotted: Set<number>
}

/** Members of the winning guild have a buff. */
onBuffs((role) => {
  const club = clubOf(role)
  const { CLUB_ZHENGBA_WIN: id } = role.realm.templates.buffTemplateList
  return club && club === honoursOf(role.realm).winner ? [{ id, endTime: 0, level: 1 }] : []
})

/** Strongest first. New guilds are listed only after their first contest. */
export const contestantsOf = (realm: Realm) => clubsByPower(realm).filter((club) => club.isContestant)

/** Returns the result of the last contest. If the winner was disbanded, there is none until the next contest. */
export function honoursOf(realm: Realm) {
  const honours = known.get(realm) ?? crown(realm, contestantsOf(realm)[0], { wins: EARLIER_WINS, endedWins: 0 })
  const { winner } = honours
  const isThere = !winner || clubsOf(realm).get(winner.clubId) === winner
  return isThere ? honours : crown(realm, undefined, { wins: 0, endedWins: 0 })
}

/**
 * Records the winner of a contest: the guild that has won the `previous` one continues its row, another one starts at 1.
 */
export function countVictory(realm: Realm, club: Club, previous = honoursOf(realm), second?: Club) {
  const { winner, wins } = previous
  crown(realm, club, club === winner ? { wins: wins + 1, endedWins: 0 } : { wins: 1, endedWins: wins }, second)
}

/**
 * Members of the winning guild have more life, attack, defence and piercing. The bonus grows with each win in a row.
 */
onGrow((role) => {
  const { winner, wins } = honoursOf(role.realm)
  if (!winner || clubOf(role) !== winner) return []
  const value = (FIRST_SHARE + LATER_SHARE * (wins - 1)) * WHOLE_RATE
  return RAISED_ATTRIBUTES.map((id) => ({ id, value }))
})

function crown(realm: Realm, winner: Club | undefined, wins: Pick<Honours, 'wins' | 'endedWins'>, second?: Club) {
  const honours: Honours = { winner, second, ...wins, allotted: new Set() }
  const before = known.get(realm)?.winner
  known.set(realm, honours)
  for (const member of [before, winner].flatMap((club) => club?.members ?? [])) {
    sendBuffs(member)
    updateAttributes(member)
  }
  return honours
}
