import { ClubResultRankInfoItem } from '../../src/data/club/ClubResultRankInfoItem'
import {
  ContestFlagsAnswer,
  ContestPointAnswer,
  ContestResultAnswer,
  ContestScoreAnswer,
  ContestSidesAnswer,
  ContestSidesRequest,
  ContestTimerAnswer,
} from '../../src/net/club/clubActivityMessages'
import { isPresent } from '../neighbours/neighbours'
import type { Realm } from '../Realm'
import { type Club, clubOf, clubsByPower } from './Club'

/** Seconds before the battle, and of it. */
const LINING_UP = 30
const FIGHTING = 180
/** Milliseconds until a stronghold changes hands. */
const ASSAULT = 5000
const STRONGHOLDS = [1, 2, 3, 4, 5]
const SCORE = 100
/** A stronghold that belongs to the first side; to the second, below 0. */
const TAKEN = 1000

interface Battle {
  /** In the order of their camps, 1 and 2. */
  readonly sides: readonly { club: Club; score: number }[]
  readonly begin: number
  readonly finish: number
  /** The camp that holds each stronghold. */
  readonly camps: Map<number, number>
}

/** Two guilds fight for strongholds, whoever watches. */
export function contestBattle(realm: Realm) {
  let battle: Battle | undefined

  realm.on(ContestSidesRequest, (player) => {
    const own = clubOf(player.role)
    const enemy = clubsByPower(realm).find((club) => club !== own)
    if (!own || !enemy) return
    battle ??= {
      sides: [own, enemy].map((club) => ({ club, score: 0 })),
      begin: realm.seconds + LINING_UP,
      finish: realm.seconds + LINING_UP + FIGHTING,
      camps: new Map(STRONGHOLDS.map((id) => [id, 0])),
    }
    tell(battle)
  })

  realm.every(ASSAULT, () => {
    if (!battle || realm.seconds < battle.begin) return
    const stronghold = realm.pick(STRONGHOLDS) ?? 0
    const camp = 1 + Math.floor(realm.random() * 2)
    battle.camps.set(stronghold, camp)
    for (const { club } of battle.sides) {
      club.send(ContestPointAnswer, { pointId: stronghold, value: camp === 1 ? TAKEN : -TAKEN })
    }
    battle.sides[camp - 1]?.club.send(ContestScoreAnswer, { score: SCORE })
    for (const [i, side] of battle.sides.entries()) side.score += heldBy(battle, i + 1) * SCORE
    tell(battle)
    if (realm.seconds < battle.finish) return
    end(battle)
    battle = undefined
  })

  function end({ sides }: Battle) {
    const fighters = sides.flatMap(({ club }) => club.members.filter(isPresent))
    const rows = fighters
      .map((role) => ({ role, killCount: Math.floor(realm.random() * 10), deadCount: Math.floor(realm.random() * 5) }))
      .sort((a, b) => b.killCount - a.killCount)
      .map(({ role, killCount, deadCount }, i) => {
        const { roleId, roleName, touXian: userTitle } = role
        const score = killCount * SCORE
        const fought = { killCount, deadCount, assistCount: 0, score, otherExp: 0 }
        return new ClubResultRankInfoItem({ roleId, roleName, userTitle, rank: i + 1, ...fought })
      })
    const best = Math.max(...sides.map(({ score }) => score))
    for (const { club, score } of sides) club.send(ContestResultAnswer, { isWin: score === best, rows })
  }
}

const heldBy = ({ camps }: Battle, camp: number) => [...camps.values()].filter((holder) => holder === camp).length

function tell(battle: Battle) {
  const { sides, begin, finish, camps } = battle
  const answer = sides.map(({ club, score }, i) => ({
    clubId: club.clubId,
    score,
    judianNum: heldBy(battle, i + 1),
    userNum: club.members.filter(isPresent).length,
  }))
  for (const player of sides.flatMap(({ club }) => club.members.flatMap((role) => role.player ?? []))) {
    player.send(ContestTimerAnswer, { begin, finish })
    player.send(ContestSidesAnswer, { sides: answer })
    player.send(ContestFlagsAnswer, { camps })
  }
}
