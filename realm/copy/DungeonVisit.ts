import { MAX_STARS } from '../../src/data/copy/copyRules'
import { MONEYTYPE } from '../../src/data/types/MoneyType'
import {
  CopyFinishedAnswer,
  CopyKillsAnswer,
  CopyMaxStageAnswer,
  CopyResult,
  CopyResultAnswer,
  CopyScoreAnswer,
  CopyStatsAnswer,
  CopyWaveAnswer,
} from '../../src/net/copy/copyMessages'
import { dayOf } from '../daily/days'
import type { Player } from '../Player'
import { gainExp } from '../player/experience'
import { reward } from '../player/rewards'
import { showResult } from '../player/showResult'
import { earn } from '../purse'
import type { Role } from '../Role'
import type { SceneMonster } from '../scene/SceneMonster'
import type { SceneRole } from '../scene/SceneRole'
import { copyCountOf } from './counts'
import { sendMonsters } from './sendMonsters'
import { type Guest, Visit } from './Visit'

/** Seconds. Each interval costs a star. */
export const STAR_TIME = 60

type Awards = readonly { templateId: number; count: number }[]

/** Monsters come in waves. Players win by defeating them all; the faster they are, the more stars they get. */
export class DungeonVisit extends Visit {
  readonly waves: number = 1
  /** Monsters in each wave. */
  readonly monsters: number = 10
  /** Extra experience for each level of the role. */
  protected readonly expPerLevel: number = 0
  kills = 0
  private wavesSent = 0
  private sentStars = MAX_STARS
  private hasBegun = false
  private isSeen = false

  get stars() {
    return Math.max(0, MAX_STARS - Math.floor(this.duration / STAR_TIME))
  }
  get wave() {
    return Math.min(this.waves, Math.floor(this.kills / this.monsters) + 1)
  }
  /** The monsters of the map whose level suits the stage. */
  protected get inhabitants() {
    const { records } = this.realm.templates.monsterTemplateList
    const needed = this.mission.getNeedLevel() ?? 0
    const here = [...records.values()].filter(
      (monster) => monster.homeMapId === this.copy.mapId && !monster.isBoss() && monster.level <= needed,
    )
    const best = Math.max(...here.map(({ level }) => level))
    return here.filter(({ level }) => level === best)
  }
  /** The monster that gives the wave its name. The inhabitants take turns. */
  get monsterId() {
    const { inhabitants } = this
    return inhabitants[(this.mission.id + this.wave) % inhabitants.length]?.id ?? 0
  }
  /** The ids of all monsters in the wave. */
  get waveIds(): readonly number[] {
    return Array<number>(this.monsters).fill(this.monsterId)
  }

  /** Start the countdown when the first player has arrived, so that loading the map costs no time. */
  override onArrival() {
    if (!this.hasBegun) this.startedAt = this.realm.now()
    this.hasBegun = true
  }
  /** Start the countdown again when the first player sees it, so that no monster attacks before that. */
  override onSight() {
    if (!this.isSeen && !this.wavesSent) this.startedAt = this.realm.now()
    this.isSeen = true
  }
  protected override tick() {
    if (!this.hasBegun) return
    if (this.stars !== this.sentStars) this.sendScore()
    // Move the monsters that no player can see yet, too.
    for (const monster of [...this.scene.monsters]) monster.act(this.realm.now())
    if (this.kills < this.wavesSent * this.monsters) return
    this.wavesSent++
    sendMonsters(this, (killer, body) => {
      this.kill()
      this.dropItems(killer, body)
    })
  }
  /** Called when a monster dies. Subclasses add drops here. */
  protected dropItems(_killer: SceneRole, _body: SceneMonster) {}
  /** Counts a dead monster. */
  kill() {
    this.kills++
    if (this.kills === this.waves * this.monsters) this.finishedAt = this.realm.now()
    this.sendWave()
    this.sendProgress()
    if (this.finishedAt) this.send(CopyFinishedAnswer, {})
  }

  override sendState() {
    this.sendWave()
    this.sendScore()
    this.sendProgress()
  }
  private sendWave() {
    const { wave, waves, monsterId } = this
    this.send(CopyWaveAnswer, { wave, total: waves, monsterId })
    this.send(CopyKillsAnswer, this.killsToShow)
  }
  /** By default, the follow panel counts the monsters of the wave. */
  protected get killsToShow() {
    const { monsters: total, kills, finishedAt } = this
    return { left: finishedAt ? 0 : total - (kills % total), total }
  }
  private sendScore() {
    this.sentStars = this.stars
    const beforeFight = Math.max(0, this.delay - this.age)
    this.send(CopyScoreAnswer, { stars: this.stars, time: beforeFight + STAR_TIME - (this.duration % STAR_TIME) })
  }
  /** Sends counters that only this kind of dungeon has. */
  protected sendProgress() {}

  // Result and rewards

  protected get isWon() {
    return this.finishedAt !== undefined
  }
  protected override sendResult(player: Player, guest: Guest) {
    if (this.isWon) {
      this.showVictory(player, guest)
      this.collect(player, guest)
    } else this.show(player, undefined)
  }
  private show(player: Player, victory: CopyResult | undefined) {
    showResult(player, CopyResultAnswer, { copyId: this.copy.id, missionId: this.mission.id, victory })
  }
  protected showVictory(player: Player, guest: Guest) {
    const items = this.awardsFor(guest).map((award) => ({ ...award, isBound: false, rollProperties: [] }))
    const none = { value1: 0, value2: 0, value3: 0, value4: this.duration }
    this.show(player, new CopyResult({ ...none, items, ...this.getValues(player.role, guest) }))
  }
  /** Gives the rewards and records the victory. Leaving early records nothing, so the dungeon cannot be swept later. */
  protected collect(player: Player, guest: Guest) {
    if (this.finishedAt !== undefined) this.keepRecord(player)
    this.hand(player, guest, this.awardsFor(guest))
    if (guest.isHelper) earn(player, MONEYTYPE.xyValue, this.chivalry)
  }
  /** The reward for helpers. */
  protected get chivalry() {
    return this.copy.helpFightScore
  }
  /** Rewards are only for players who finished the dungeon with an entry of their own. */
  protected awardsFor({ isHelper }: Guest): Awards {
    const isEarned = this.finishedAt !== undefined && !isHelper
    return isEarned ? this.mission.rewardItems.map(({ templateId, count }) => ({ templateId, count })) : []
  }
  /** Returns the values of the result window for this kind of dungeon. */
  protected getValues(_role: Role, _guest: Guest): Partial<CopyResult> {
    return {}
  }
  protected hand(player: Player, guest: Guest, awards: Awards) {
    reward(player, awards)
    if (this.expPerLevel) gainExp(player, this.expFor(player.role, guest))
  }
  /** Returns 0 for helpers. */
  protected expFor({ level }: Role, { isHelper }: Guest) {
    return isHelper ? 0 : level * this.expPerLevel
  }
  private keepRecord(player: Player) {
    const count = copyCountOf(player.role, this.copy.id)
    if (this.mission.id < count.maxMissionId) return
    const isNew = this.mission.id > count.maxMissionId
    count.maxMissionStar = isNew ? this.stars : Math.max(this.stars, count.maxMissionStar)
    count.maxMissionId = this.mission.id
    count.maxMissionDay = dayOf(this.realm)
    player.send(CopyMaxStageAnswer, count)
    // Only this message contains the stars.
    player.send(CopyStatsAnswer, { counts: [count] })
  }
}
