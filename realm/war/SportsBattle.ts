import { MS } from '../../src/core/utils/times'
import { CAREERSEXTYPE } from '../../src/data/types/CareerSexType'
import { COPYTYPE } from '../../src/data/types/CopyType'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import { PAID_FIGHTS } from '../../src/data/war/warRules'
import { SportsLifeAnswer, SportsOpponentAnswer } from '../../src/net/war/warMessages'
import { payParticipant } from '../activity/payParticipant'
import { isOn } from '../activity/schedule'
import { refuse } from '../chat/notices'
import { visitOf } from '../copy/Visit'
import { isBlocked } from '../friend/friends'
import { tryToAsk } from '../friend/pestering'
import { isPresent, neighbourOf } from '../neighbours/neighbours'
import type { Player } from '../Player'
import { payWhenBack } from '../player/payWhenBack'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { sceneRoleOf } from '../scene/SceneRole'
import { mailHonour, RankedTitle, titleItem } from '../title/rankedTitles'
import { Duel } from './Duel'
import { payVictory, sendResult } from './results'
import { addNeighbour, rivalsOf } from './rivals'
import { SportsRanking } from './SportsRanking'
import { SportsVisit } from './SportsVisit'

/** Milliseconds until an opponent is found. */
const MATCHING_TIME = 2000
/** Milliseconds from the end of a fight until its result covers the field. Clients still show the last blow. */
const RESULT_DELAY = 1000
/** Milliseconds from the end of a fight until both return to the camp. */
const RETURN_DELAY = 3000
/** An opponent is one of this many neighbours of a similar level. */
const CANDIDATES = 5
/** Milliseconds for which a player does not meet an opponent again who has not come to a duel. */
const ABSENCE_PAUSE = 10 * MS.minute

/** Opponents who have not come to a duel with this role, and when, in milliseconds. */
const absenteesOf = keepForRoles(() => new Map<Role, number>())
/** Whether `by` has blocked `role`, or has recently waited for it in vain. */
function isUnwelcome(by: Role, role: Role) {
  const absentAt = absenteesOf(by).get(role) ?? Number.NEGATIVE_INFINITY
  return isBlocked(by, role) || by.realm.now() - absentAt < ABSENCE_PAUSE
}

/** Finds opponents, runs their duels, and hands out the awards of the evening. */
export class SportsBattle {
  readonly ranking: SportsRanking
  private isOn = false
  /** Players who are looking for an opponent, with a function that stops the search. */
  private readonly seekers = new Map<Role, () => void>()
  /** Roles in a duel. */
  private readonly fighting = new Set<Role>()
  /** The last opponent of each player who has fought since the last awards. */
  private readonly participants = new Map<Role, Role>()

  constructor(private readonly realm: Realm) {
    this.ranking = new SportsRanking(realm)
    realm.every(MS.second, () => this.watch())
  }

  /** The awards wait for the last duel. */
  private watch() {
    const wasOn = this.isOn
    this.isOn = isOn(this.realm, TIMINGACTIVITYTPYE.WAR_SPORT)
    if (this.isOn && !wasOn) this.ranking.clear()
    if (!this.isOn && !this.fighting.size) this.payPlaces()
  }

  // Finding an opponent

  /** Keeps looking until the player fights. The player sees that the search continues. */
  seek(player: Player) {
    const { role } = player
    const meet = () => {
      const opponent = this.findOpponent(role)
      if (opponent) this.challenge(player, opponent)
      if (this.isReady(role)) this.seek(player)
      else this.stopSeeking(role)
    }
    this.stopSeeking(role)
    this.seekers.set(role, this.realm.after(MATCHING_TIME, meet))
  }
  stopSeeking(role: Role) {
    this.seekers.get(role)?.()
    this.seekers.delete(role)
  }
  /** Returns another player who is looking, or a neighbour, but not the same one twice in a row. */
  private findOpponent(role: Role) {
    const rivals = rivalsOf(role).filter((rival) => rival !== this.participants.get(role))
    const suits = (one: Role, other: Role) => !isUnwelcome(one, other) && this.ranking.canScore(one, other)
    const isFit = (seeker: Role) => seeker !== role && suits(seeker, role) && suits(role, seeker)
    return [...this.seekers.keys()].find(isFit) ?? this.realm.pick(rivals.slice(0, CANDIDATES))
  }

  private isReady(role: Role) {
    return this.isOn && visitOf(role) instanceof SportsVisit && !this.fighting.has(role)
  }
  /** Starts a duel. Both must be in the camp and not fighting. */
  challenge(player: Player, opponent: Role | undefined) {
    const { role } = player
    const visit = visitOf(role)
    if (!visit || !this.isReady(role) || !opponent || opponent === role) return this.ranking.sendBoards(player)
    if (neighbourOf(opponent) && !visitOf(opponent)) addNeighbour(visit, opponent, role, 1)
    const isThere = visitOf(opponent) instanceof SportsVisit && isPresent(opponent)
    if (!isThere || this.fighting.has(opponent)) {
      refuse(player, isThere ? '对方正在比武' : '对方不在场')
      return this.ranking.sendBoards(player)
    }
    // Players who are looking for an opponent can be challenged at any time. Blocked challengers get the usual message.
    const isWilling = !isUnwelcome(opponent, role) && (this.seekers.has(opponent) || tryToAsk(role, opponent, 'duel'))
    if (!isWilling) return refuse(player, '刚刚挑战过对方，请稍后再来')
    this.stopSeeking(opponent)
    this.stopSeeking(role)
    this.begin(visit.copy.mapId, role, opponent)
  }

  // The duel

  private begin(mapId: number, role: Role, opponent: Role) {
    for (const fighter of [role, opponent]) {
      this.ranking.countFight(fighter)
      this.fighting.add(fighter)
    }
    const duel = new Duel(mapId, [role, opponent], (winner, loser) => this.end(winner, loser))
    for (const fighter of [role, opponent]) {
      const visit = visitOf(fighter)
      if (visit instanceof SportsVisit) visit.beginDuel(duel)
    }
    introduce(role, opponent)
    introduce(opponent, role)
  }
  private end(winner: Role, loser: Role) {
    // Only players whose client does not load the field are absent, not those who have left or lost the connection.
    const isAbsent = loser.player && visitOf(loser) && !sceneRoleOf(loser).isThere
    if (winner.player && isAbsent) absenteesOf(winner).set(loser, this.realm.now())
    const points = this.ranking.countVictory(winner, loser)
    this.settle(winner, loser, points)
    this.settle(loser, winner)
    // The others in the camp see whose row of victories has grown or ended.
    this.ranking.sendBoards(...this.realm.playersInGame.filter(({ role }) => this.isReady(role)))
    this.realm.after(RETURN_DELAY, () => {
      for (const role of [winner, loser]) {
        this.fighting.delete(role)
        const visit = visitOf(role)
        if (visit instanceof SportsVisit) visit.comeBack(role)
      }
    })
  }
  /** Pays a player and shows the result. Only the winner has `points`, which may be 0. */
  private settle(role: Role, opponent: Role, points?: number) {
    if (neighbourOf(role)) return
    this.participants.set(role, opponent)
    payParticipant(role, TIMINGACTIVITYTPYE.WAR_SPORT)
    const value4 = this.ranking.fightsOf(role)
    const isWin = points !== undefined
    const pay = (player: Player) => {
      const isPaid = isWin && value4 <= PAID_FIGHTS
      const { exp: value2, chivalry: value3 } = isPaid ? payVictory(player) : { exp: 0, chivalry: 0 }
      const values = { value1: points ?? 0, value2, value3, value4, otherName: opponent.roleName }
      sendResult(player, COPYTYPE.WARSPORTS_ID, isWin, values)
      this.ranking.sendBoards(player)
    }
    this.realm.after(RESULT_DELAY, () => payWhenBack(role, pay))
  }

  // Awards

  /** Mails all players who have fought and have points the awards for their places. */
  private payPlaces() {
    for (const { role, rank } of this.ranking.rows) if (this.participants.has(role)) this.payPlace(role, rank)
    this.participants.clear()
  }
  private payPlace(role: Role, place: number) {
    const { activityRankAwardTemplateList, dropBagTemplateList } = this.realm.templates
    const awards = activityRankAwardTemplateList.getEntriesByType(COPYTYPE.WARSPORTS_ID)
    const award = awards?.find(({ condition }) => condition >= place)
    if (!award) return
    const items = dropBagTemplateList.getLstBySex(award.dropBagId, role.career)
    const titles = RankedTitle.sports.slice(place - 1, place).map(titleItem)
    mailHonour(role, '武林争锋', `少侠位列武林争锋第${place}名，请收下奖励。`, [...items, ...titles])
  }
}

/** Shows a player the opponent and both life bars. */
function introduce(role: Role, other: Role) {
  const { hp, maxHp: totalHp } = sceneRoleOf(role)
  const { hp: otherHp, maxHp: otherTotalHp } = sceneRoleOf(other)
  const { roleName: name, level, career } = other
  role.player?.send(SportsOpponentAnswer, { value: 0, name, level, sex: CAREERSEXTYPE.getSexValue(career) })
  role.player?.send(SportsLifeAnswer, { hp, totalHp, otherHp, otherTotalHp })
}
