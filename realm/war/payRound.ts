import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import { LEAGUE_ROUNDS } from '../../src/data/war/WarClubLeagueInfo'
import { LeagueFinalAnswer, LeagueGainAnswer, LeagueResultAnswer } from '../../src/net/war/warMessages'
import { payParticipant } from '../activity/payParticipant'
import { clubOf, contribute } from '../club/Club'
import { neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { payWhenBack } from '../player/payWhenBack'
import { showResult } from '../player/showResult'
import { type Bout, describe, type Side } from './Bout'
import { clubLeagueOf, leagueOf, ROUND_SCORE } from './leagueOf'
import { rankLeague } from './rankLeague'

const CONTRIBUTION = 50
const EXP_PER_LEVEL = 2000
const VICTORY = 0
const DEFEAT = 1

/** Pays the players of one side for a round of the guild league. Those who have left early have lost. */
export function payRound(own: Side, other: Side, bout: Bout) {
  // The experience below may raise levels, but all friends see the same ones.
  const sides = { own: describe(own), others: describe(other) }
  for (const { role, killNum } of own.fighters) {
    if (neighbourOf(role)) continue
    const isWin = own.score > other.score && bout.isHere(role)
    const gain = isWin
      ? { score: ROUND_SCORE, bangGong: CONTRIBUTION, exp: role.level * EXP_PER_LEVEL }
      : { score: 0, bangGong: 0, exp: 0 }
    const today = leagueOf(role)
    today.rounds++
    today.wins += Number(isWin)
    today.streak = isWin ? today.streak + 1 : 0
    today.longestStreak = Math.max(today.longestStreak, today.streak)
    today.kills += killNum
    today.score += gain.score
    today.bangGong += gain.bangGong
    today.exp += gain.exp
    const club = clubOf(role)
    if (club) clubLeagueOf(club).score += gain.score
    if (club && gain.bangGong) contribute(role, gain.bangGong)
    const result = { result: isWin ? VICTORY : DEFEAT, ...sides, ...gain }
    payWhenBack(role, (player) => {
      gainExp(player, gain.exp)
      showResult(player, LeagueResultAnswer, result)
      player.send(LeagueGainAnswer, today)
    })
    // Wait until the other side has its points, too.
    if (today.rounds === LEAGUE_ROUNDS) role.realm.after(0, () => payWhenBack(role, sendFinal))
    payParticipant(role, TIMINGACTIVITYTPYE.CLUB_LEAGUE)
  }
}

/** Sends the day's summary after the last round. */
function sendFinal(player: Player) {
  const { role } = player
  const { wins, longestStreak: winStreak, kills, exp, bangGong } = leagueOf(role)
  const ranking = rankLeague(role.realm).map(({ club, score }, i) => ({ clubName: club.name, score, index: i + 1 }))
  const ownClub = ranking.find(({ clubName }) => clubName === role.club.clubName)
  showResult(player, LeagueFinalAnswer, {
    clubs: ranking,
    ownClub: ownClub ?? { clubName: '', score: 0, index: 0 },
    wins,
    winStreak,
    kills,
    exp,
    bangGong,
  })
}
