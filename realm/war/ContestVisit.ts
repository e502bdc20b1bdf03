import { MS } from '../../src/core/utils/times'
import { ClubResultRankInfoItem } from '../../src/data/club/ClubResultRankInfoItem'
import { TIMINGACTIVITYTPYE } from '../../src/data/types/TimingActivityType'
import {
  ContestFlagsAnswer,
  ContestPointAnswer,
  ContestResultAnswer,
  ContestScoreAnswer,
  ContestSidesAnswer,
  ContestTimerAnswer,
} from '../../src/net/club/clubActivityMessages'
import { payParticipant } from '../activity/payParticipant'
import { type Club, clubOf } from '../club/Club'
import { countVictory, honoursOf } from '../club/honours'
import { Visit } from '../copy/Visit'
import { dayOf, keepForToday } from '../daily/days'
import { keepFor } from '../keepFor'
import { neighbourOf } from '../neighbours/neighbours'
import { payWhenBack } from '../player/payWhenBack'
import { showResult } from '../player/showResult'
import type { Realm } from '../Realm'
import { keepForRoles, type Role } from '../Role'
import { campsOn } from '../scene/arrivalOn'
import { placeOf } from '../scene/placeOf'
import { sceneRoleOf } from '../scene/SceneRole'
import { mailHonour, RankedTitle, titleItem } from '../title/rankedTitles'
import { Battlefield } from './Battlefield'
import { makePeace } from './makePeace'
import { addNeighbour, recruit, rivalsOf, strongestOf } from './rivals'
import { Stronghold } from './Stronghold'

/** Seconds before the battle. */
const PREPARATION_TIME = 30
/** Seconds of the battle. */
const FIGHT_TIME = 180
/** Points each second for each stronghold. */
const SCORE_PER_SECOND = 20
/** The points that win at once. */
const WINNING_SCORE = 10_000
/** The fewest fighters on each side, including neighbours. */
const FIGHTERS_PER_SIDE = 2
/** Contribution points for taking a stronghold, and for each victory. */
const CONTRIBUTION = 100

/** Whether the role has led a guild in a battle today. */
const todayOf = keepForToday(() => ({ hasLed: false }))
/** The day of the latest title, the honours before that day, and whether the winner has defeated players. */
const contestOf = keepFor((realm: Realm) => ({ day: 0, previous: honoursOf(realm), isAgainstPlayers: false }))

/** The guild contest: two guilds fight for strongholds. */
export class ContestVisit extends Visit {
  override readonly delay = PREPARATION_TIME
  protected override readonly wholeTime = PREPARATION_TIME + FIGHT_TIME
  /** The guilds of sides 1 and 2. */
  private clubs: readonly (Club | undefined)[] = []
  /** The sides on which players have fought, not only neighbours. */
  private readonly sidesOfPlayers = new Set<number>()
  private readonly scores = [0, 0]
  private readonly deedsOf = keepForRoles(() => ({ killCount: 0, deadCount: 0, score: 0 }))
  private readonly field = new Battlefield(this.realm, this.copy.mapId, {
    camps: campsOn(this.copy.mapId),
    beginsAt: this.startedAt + PREPARATION_TIME * MS.second,
    onKill: (winner, loser) => {
      this.deedsOf(winner).killCount++
      this.deedsOf(loser).deadCount++
      this.credit(winner)
    },
  })
  private readonly strongholds = this.findStrongholds()

  override get scene() {
    return this.field
  }
  /** The strongholds are at the auto-fight places of the map. */
  private findStrongholds() {
    const map = this.realm.templates.mapTemplateList.getMapTemplate(this.copy.mapId)
    return (map?.afkPath ?? []).map((place, i) => new Stronghold(this.field, i + 1, place))
  }

  // Entering

  override isOpenTo(role: Role) {
    const club = clubOf(role)
    return this.finishedAt === undefined && (this.clubs.includes(club) || (!!club && this.canReplaceRival))
  }
  /** Until the battle begins, a guild with players can take the place of one for which only neighbours fight. */
  private get canReplaceRival() {
    return this.age < PREPARATION_TIME && !this.players.some((role) => this.sideOf(role) === 2)
  }
  override enter(role: Role, options?: { entries?: number; side?: number }) {
    if (options?.side) return super.enter(role, options)
    const club = clubOf(role)
    const isFirst = !this.guests.size
    const isNewRival = !isFirst && !this.clubs.includes(club)
    if (isFirst) this.clubs = [club, strongestOf(rivalsOf(role), club)]
    if (isNewRival) {
      for (const rival of this.neighboursOn(2)) this.leave(rival)
      this.clubs = [this.clubs[0], club]
    }
    const side = this.clubs.indexOf(club) + 1
    super.enter(role, { ...options, side })
    this.balance(role)
  }
  private neighboursOn(side: number) {
    return [...this.guests.keys()].filter((role) => neighbourOf(role) && this.sideOf(role) === side)
  }
  /**
   * Gives both sides the same number of fighters: players replace the neighbours on their side, and more neighbours join
   * a side with fewer players.
   */
  private balance(leader: Role) {
    const playersOn = (side: number) => this.players.filter((role) => this.sideOf(role) === side).length
    const size = Math.max(FIGHTERS_PER_SIDE, playersOn(1), playersOn(2))
    for (const side of [1, 2]) {
      for (const neighbour of this.neighboursOn(side).slice(size - playersOn(side))) this.leave(neighbour)
    }
    const free = [...rivalsOf(leader)]
    // Add them in turn, so that neither side is empty if only a few are free.
    for (let count = 1; count <= size; count++) {
      for (const [i, club] of this.clubs.entries()) {
        const missing = count - playersOn(i + 1) - this.neighboursOn(i + 1).length
        for (const neighbour of recruit(free, Math.max(0, missing), club, this.clubs[1 - i]))
          addNeighbour(this, neighbour, leader, i + 1)
      }
    }
  }
  private sideOf(role: Role) {
    return this.guests.get(role)?.side ?? 0
  }
  /** When the battle has begun, each neighbour goes to a stronghold that its side does not hold. */
  protected override idlePlaceOf(role: Role) {
    const open = this.strongholds.filter(({ holder }) => holder !== this.sideOf(role))
    const goal = this.age >= PREPARATION_TIME ? open[role.roleId % open.length] : undefined
    return goal?.place ?? this.field.arrivalFor(sceneRoleOf(role))
  }

  // The battle

  protected override tick() {
    const { strongholds, scores } = this
    for (const role of this.players) this.sidesOfPlayers.add(this.sideOf(role))
    const taken = strongholds.filter((stronghold) => this.fightFor(stronghold))
    for (const { holder } of strongholds) if (holder) scores[holder - 1] = (scores[holder - 1] ?? 0) + SCORE_PER_SECOND
    if (taken.length) this.sendFlags()
    this.sendSides()
    if (Math.max(...scores) >= WINNING_SCORE) this.end()
  }
  /** Returns whether another side has taken the stronghold. */
  private fightFor(stronghold: Stronghold) {
    const fighters = [...this.guests.keys()].filter((role) => {
      const { x, y } = placeOf(role)
      const sceneRole = sceneRoleOf(role)
      return (
        sceneRole.isThere &&
        !sceneRole.isDead &&
        this.field.ground.grid.getCellAt(x, y).getOtherType() === stronghold.id
      )
    })
    const [first, second] = [1, 2].map((side) => fighters.filter((role) => this.sideOf(role) === side))
    const isTaken = stronghold.pull(first?.length ?? 0, second?.length ?? 0)
    const { id: pointId, value, holder } = stronghold
    for (const role of fighters) {
      role.player?.send(ContestPointAnswer, { pointId, value })
      if (isTaken && this.sideOf(role) === holder) this.credit(role)
    }
    return isTaken
  }
  private credit(role: Role) {
    this.deedsOf(role).score += CONTRIBUTION
    role.player?.send(ContestScoreAnswer, { score: CONTRIBUTION })
  }

  override sendState() {
    const begin = this.realm.seconds - this.age + PREPARATION_TIME
    this.send(ContestTimerAnswer, { begin, finish: begin + FIGHT_TIME })
    this.sendSides()
    this.sendFlags()
  }
  private sendSides() {
    const sides = this.clubs.map((club, i) => ({
      clubId: club?.clubId ?? 0,
      score: this.scores[i] ?? 0,
      judianNum: this.strongholds.filter(({ holder }) => holder === i + 1).length,
      userNum: [...this.guests.keys()].filter((role) => this.sideOf(role) === i + 1).length,
    }))
    for (const role of this.players) {
      const { clubId } = role.club
      const own = sides[this.sideOf(role) - 1] ?? { clubId }
      // Clients find their own side by the id of their guild, which the player may have left or changed meanwhile.
      const idOf = (side: typeof own) => (side === own ? clubId : side.clubId === clubId ? own.clubId : side.clubId)
      role.player?.send(ContestSidesAnswer, { sides: sides.map((side) => ({ ...side, clubId: idOf(side) })) })
    }
  }
  private sendFlags() {
    this.send(ContestFlagsAnswer, { camps: new Map(this.strongholds.map(({ id, holder }) => [id, holder])) })
  }

  protected override end() {
    this.finishedAt = this.realm.now()
    makePeace(this.guests.keys())
    const best = Math.max(...this.scores)
    const [winner, ...others] = this.clubs.filter((_, i) => this.scores[i] === best)
    if (winner && !others.length) this.honour(winner)
    this.rememberContest()
    const rows = this.rank()
    for (const role of this.players) {
      const isWin = !others.length && this.scores[this.sideOf(role) - 1] === best
      payWhenBack(role, (player) => showResult(player, ContestResultAnswer, { isWin, rows }))
      payParticipant(role, TIMINGACTIVITYTPYE.CLUB_ZHENGBA)
    }
  }
  /** Describes all fighters, those with the most points first. */
  private rank() {
    const ranking = [...this.guests.keys()].sort((a, b) => this.deedsOf(b).score - this.deedsOf(a).score)
    return ranking.map((role, i) => {
      const { roleId, roleName, touXian: userTitle } = role
      const more = { rank: i + 1, assistCount: 0, otherExp: 0 }
      return new ClubResultRankInfoItem({ roleId, roleName, userTitle, ...this.deedsOf(role), ...more })
    })
  }
  /** A guild for which only neighbours have fought keeps its first battle of the evening. */
  private rememberContest() {
    for (const [i, club] of this.clubs.entries()) {
      if (!club || !this.sidesOfPlayers.has(i + 1)) continue
      Object.assign(club, { isContestant: true, contestDay: dayOf(this.realm) })
      if (club.leader) todayOf(club.leader).hasLed = true
    }
  }

  // The title

  /** Only the first battle of an evening counts, also for the leader, who could found another guild. */
  private honour(winner: Club) {
    const { leader, contestDay } = winner
    // A guild that was disbanded meanwhile has no leader.
    const isFirst = contestDay !== dayOf(this.realm) && leader && !todayOf(leader).hasLed
    if (isFirst && this.canTakeTitle) this.crown(winner, leader)
  }
  private get isAgainstPlayers() {
    return this.sidesOfPlayers.size > 1
  }
  /**
   * Several battles may take place on one evening. The first winner keeps the title, unless it has defeated only
   * neighbours and a later one has defeated players.
   */
  private get canTakeTitle() {
    const { day, isAgainstPlayers } = contestOf(this.realm)
    return day !== dayOf(this.realm) || (this.isAgainstPlayers && !isAgainstPlayers)
  }
  private crown(winner: Club, leader: Role) {
    const { realm, isAgainstPlayers } = this
    const contest = contestOf(realm)
    const day = dayOf(realm)
    const previous = contest.day === day ? contest.previous : honoursOf(realm)
    Object.assign(contest, { day, previous, isAgainstPlayers })
    const loser = this.clubs.find((club) => club !== winner)
    countVictory(realm, winner, previous, loser)
    const { dropBagTemplateList } = this.realm.templates
    const gifts = dropBagTemplateList.getLstBySex(dropBagTemplateList.clubZBWinnerPowerDropId, leader.career)
    mailHonour(leader, '盟主之礼', '帮派争霸一战成名，盟主请收下贺礼。', [...gifts, titleItem(RankedTitle.contest)])
  }
}
