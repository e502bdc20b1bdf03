import {
  LeagueBattleAnswer,
  LeagueFinalAnswer,
  LeagueGainAnswer,
  LeagueMatchAnswer,
  LeagueResultAnswer,
} from '../../src/net/war/warMessages'
import { type Club, clubOf, clubsByPower, contribute } from '../club/Club'
import { WarVisit } from '../copy/WarVisit'
import { isPresent } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import type { Role } from '../Role'
import { leagueOf, ROUNDS, rankLeague } from './leagueOf'

const SIDE = 3
const SECONDS = 60
const SCORE = 100
const CONTRIBUTION = 50
const EXP_PER_LEVEL = 2000
const [RED, BLUE] = [1, 2]
const [VICTORY, DEFEAT] = [0, 1]
const NOTHING = { score: 0, bangGong: 0, exp: 0 }

/** A round of the guild league: three members on each side fight for one place. */
export class LeagueVisit extends WarVisit {
  protected override readonly monsters = 20
  private readonly club = clubOf(this.role)
  private readonly own = [this.role, ...fightersOf(this.club).filter((role) => role !== this.role)].slice(0, SIDE)
  private readonly others = fightersOf(clubsByPower(this.role.realm).find((club) => club !== this.club)).slice(0, SIDE)

  override tellEntry(options?: { entries?: number; isBack?: boolean }) {
    super.tellEntry(options)
    const own = this.own.map(describe)
    this.send(LeagueMatchAnswer, { round: leagueOf(this.role).rounds + 1, own, others: this.others.map(describe) })
  }
  /** The place changes hands with every fight. */
  override tellMore() {
    const isOurs = this.kills % 2 === 0
    this.send(LeagueBattleAnswer, {
      ocuTime: Math.max(0, SECONDS - this.age),
      ocuType: isOurs ? RED : BLUE,
      ocuMyType: RED,
      ocuLeftNum: isOurs ? this.own.length : 0,
      ocuRightNum: isOurs ? 0 : this.others.length,
      ocu0Score: Math.ceil(this.kills / 2) * SCORE,
      ocu1Score: Math.floor(this.kills / 2) * SCORE,
    })
  }

  protected override win(player: Player) {
    this.end(player, VICTORY, { score: SCORE, bangGong: CONTRIBUTION, exp: this.role.level * EXP_PER_LEVEL })
  }
  protected override lose(player: Player) {
    this.end(player, DEFEAT, NOTHING)
  }
  private end(player: Player, result: number, gain: typeof NOTHING) {
    const { role, kills } = this
    const today = leagueOf(role)
    today.rounds++
    today.wins += Number(result === VICTORY)
    today.kills += kills
    today.score += gain.score
    today.bangGong += gain.bangGong
    today.exp += gain.exp
    gainExp(player, gain.exp)
    if (this.club && gain.bangGong) contribute(role, gain.bangGong)
    const fought = (one: Role) => ({ ...describe(one), killNum: one === role ? kills : 0, killedNum: 0 })
    player.send(LeagueResultAnswer, { result, own: this.own.map(fought), others: this.others.map(fought), ...gain })
    player.send(LeagueGainAnswer, today)
    if (today.rounds === ROUNDS) this.tellFinal(player)
  }
  private tellFinal(player: Player) {
    const { wins, kills, exp, bangGong } = leagueOf(this.role)
    const ranking = rankLeague(this.role.realm).map(({ club, score }, i) => ({
      clubName: club.name,
      score,
      index: i + 1,
    }))
    const ownClub = ranking.find(({ clubName }) => clubName === this.club?.name) ?? { clubName: '', score: 0, index: 0 }
    player.send(LeagueFinalAnswer, { clubs: ranking, ownClub, wins, winStreak: wins, kills, exp, bangGong })
  }
}

const fightersOf = (club: Club | undefined) => club?.members.filter(isPresent) ?? []
const describe = ({ roleId: id, roleName: name, club, career, careerLevel, level: lv }: Role) => {
  return { id, name, clubName: club.clubName, career, careerLevel, lv }
}
