import type { MessageClass } from '../../src/core/message'
import { DAY } from '../../src/core/utils/times'
import type { CopyMissionTemplateInfo } from '../../src/data/tables/CopyMissionTemplateInfo'
import type { CopyTemplateInfo } from '../../src/data/tables/CopyTemplateInfo'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  CopyEnterAnswer,
  CopyFinishedAnswer,
  CopyKillsAnswer,
  CopyMaxStageAnswer,
  CopyResult,
  CopyResultAnswer,
  CopyScoreAnswer,
  CopyStatsAnswer,
  CopyTimeAnswer,
  CopyWaveAnswer,
} from '../../src/net/copy/copyMessages'
import type { Player } from '../Player'
import { reward } from '../player/rewards'
import { earn } from '../purse'
import type { Role } from '../Role'
import { copyCountOf } from './counts'

// Seconds: that a role may stay, and of fight that each star takes
const WHOLE_TIME = 600
const STAR_TIME = 60
const MOST_STARS = 3

/** A role in a dungeon. The fight needs no map: one monster falls after the other, and each kind adds what it tells. */
export class Visit {
  protected readonly waves: number = 1
  /** So many come in each wave. */
  protected readonly monsters: number = 10
  /** Seconds that are counted down before the fight. */
  readonly delay: number = 3
  kills = 0
  /** Milliseconds. */
  finishedAt: number | undefined
  private isSettled = false
  private readonly startedAt: number

  constructor(
    readonly role: Role,
    readonly copy: CopyTemplateInfo,
    readonly mission: CopyMissionTemplateInfo,
    /** Comes along without an entry, to help the others. */
    readonly isHelper = false,
  ) {
    this.startedAt = role.realm.now()
  }

  /** In whole seconds, as all times below. */
  get age() {
    return Math.floor((this.role.realm.now() - this.startedAt) / 1000)
  }
  get isOver() {
    return this.age >= WHOLE_TIME
  }
  /** How long the fight has taken. */
  get duration() {
    const end = this.finishedAt ?? this.role.realm.now()
    return Math.max(0, Math.floor((end - this.startedAt) / 1000) - this.delay)
  }
  get stars() {
    return Math.max(1, MOST_STARS - Math.floor(this.duration / STAR_TIME))
  }
  get wave() {
    return Math.min(this.waves, Math.floor(this.kills / this.monsters) + 1)
  }
  /** The kind of monster that the wave is made of: those of the map take turns. */
  get monsterId() {
    const { records } = this.role.realm.templates.monsterTemplateList
    const here = [...records.values()].filter(({ homeMapId, type }) => homeMapId === this.copy.mapId && type === 0)
    return here[(this.wave - 1) % here.length]?.id ?? 0
  }

  kill() {
    this.kills++
    if (this.kills === this.waves * this.monsters) this.finishedAt = this.role.realm.now()
    this.tellWave()
    this.tellMore()
    if (this.finishedAt) this.send(CopyFinishedAnswer, {})
  }

  // What the player sees of it

  protected send<W>(message: MessageClass<unknown, W>, values: NoInfer<W>) {
    this.role.player?.send(message, values)
  }
  /** `isBack` after a lost connection: the fight has gone on meanwhile. */
  tellEntry({ entries = 0, isBack = false } = {}) {
    const { copy, mission } = this
    this.send(CopyEnterAnswer, { copyId: copy.id, entries, missionId: mission.id, needCountDown: !isBack })
    this.tellTime()
    this.tellWave()
    this.send(CopyScoreAnswer, { stars: this.stars, time: STAR_TIME - (this.duration % STAR_TIME) })
    this.tellMore()
  }
  tellTime() {
    this.send(CopyTimeAnswer, { left: Math.max(0, WHOLE_TIME - this.age), total: WHOLE_TIME })
  }
  tellWave() {
    this.send(CopyWaveAnswer, { wave: this.wave, total: this.waves, monsterId: this.monsterId })
    this.tellKills()
  }
  /** In the wave. */
  tellKills() {
    const left = this.finishedAt ? 0 : this.monsters - (this.kills % this.monsters)
    this.send(CopyKillsAnswer, { left, total: this.monsters })
  }
  /** What only this kind of dungeon has. */
  tellMore() {}

  // The end

  /** The player gets what it has earned, once. Whoever goes straight on to the next floor is shown no result. */
  settle({ goesOn = false } = {}) {
    const player = this.role.player
    if (this.isSettled || !player) return
    this.isSettled = true
    if (!this.isWon) this.lose(player)
    else if (goesOn) this.collect(player)
    else this.win(player)
  }
  protected get isWon() {
    return this.finishedAt !== undefined
  }
  protected lose(player: Player) {
    player.send(CopyResultAnswer, { copyId: this.copy.id, missionId: this.mission.id, victory: undefined })
  }
  protected win(player: Player) {
    const items = this.awards.map((award) => ({ ...award, isBound: false, rollProperties: [] }))
    const none = { value1: 0, value2: 0, value3: 0, value4: this.duration }
    const victory = new CopyResult({ ...none, items, ...this.getValues() })
    player.send(CopyResultAnswer, { copyId: this.copy.id, missionId: this.mission.id, victory })
    this.collect(player)
  }
  /** What was won, and that it was. */
  private collect(player: Player) {
    this.keepRecord(player)
    this.hand(player, this.awards)
    if (this.isHelper) earn(player, MONEYTYPE.xyValue, this.chivalry)
  }
  /** For helpers. */
  protected get chivalry() {
    return this.copy.helpFightScore
  }
  /** For those who have seen it through with an entry of their own. */
  private get awards() {
    const isEarned = this.finishedAt !== undefined && !this.isHelper
    return isEarned ? this.mission.rewardItems.map(({ templateId, count }) => ({ templateId, count })) : []
  }
  /** What the result tells of this kind of dungeon. */
  protected getValues(): Partial<CopyResult> {
    return {}
  }
  protected hand(player: Player, awards: readonly { templateId: number; count: number }[]) {
    reward(player, awards)
  }
  private keepRecord(player: Player) {
    const count = copyCountOf(this.role, this.copy.id)
    if (this.mission.id < count.maxMissionId) return
    const isNew = this.mission.id > count.maxMissionId
    count.maxMissionStar = isNew ? this.stars : Math.max(this.stars, count.maxMissionStar)
    count.maxMissionId = this.mission.id
    count.maxMissionDay = Math.floor(this.role.realm.seconds / DAY)
    player.send(CopyMaxStageAnswer, count)
    // Only this message has the stars.
    player.send(CopyStatsAnswer, { counts: [count] })
  }
}
