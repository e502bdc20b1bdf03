import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import { MS } from '../../core/utils/times'
import { platform } from '../../platform/Platform'
import type { CopyMissionTemplateInfo } from '../tables/CopyMissionTemplateInfo'
import type { CopyTemplateInfo } from '../tables/CopyTemplateInfo'
import { COPYTYPE } from '../types/CopyType'

/** Progress of the dungeon or battle that the own role is in. */
export class CopyBaseSceneInfo extends EventDispatcher {
  copyTemplate: CopyTemplateInfo | undefined
  missionId = 0
  copyMissionTempInfo: CopyMissionTemplateInfo | undefined
  // In seconds, at the last update
  leftTime = 0
  totalTime = 0
  // In seconds, by the server's clock
  startTime = 0
  stopTime = 0
  monsterRemain = 0
  monsterTotal = 0
  /** Starts at 1. */
  wave = 0
  waveTotal = 0
  /** The target of the wave. 0 = no particular monster. */
  currentMonsterId = 0
  isWon = false
  /** 0 to 3 stars. */
  score = 0
  /** Seconds until a star is lost, at the last update. */
  waveTotalTime = 0
  /** When `waveTotalTime` was updated. */
  private scoreTime = 0
  /** How many times each thing can still be collected. `undefined` = no limits. */
  private collectInfoList: ReadonlyMap<number, number> | undefined

  constructor(readonly copyId: number) {
    super()
    this.copyTemplate = COPYTYPE.getCopyTemplate(copyId)
  }

  updateMissionId(missionId: number) {
    this.missionId = missionId
    this.copyMissionTempInfo = this.copyTemplate?.getMissionTemplate(missionId)
  }
  updateRemainTime(leftTime: number, totalTime: number) {
    this.leftTime = leftTime
    this.totalTime = totalTime
    this.stopTime = gameData.serverTime.getServerTimeSec() + leftTime
    this.startTime = this.stopTime - totalTime
    this.announce(gameData.eventTypes.copy_remainTimeUpdate)
  }
  setMonsterRemain(monsterRemain: number, monsterTotal: number) {
    Object.assign(this, { monsterRemain, monsterTotal })
    this.announce(gameData.eventTypes.copy_monsterRemainUpdate)
  }
  updateWave(wave: number, waveTotal: number, currentMonsterId: number) {
    Object.assign(this, { wave, waveTotal, currentMonsterId })
    this.announce(gameData.eventTypes.copy_waveUpdate)
  }
  updateScore(score: number, waveTotalTime: number) {
    Object.assign(this, { score, waveTotalTime })
    this.scoreTime = platform.clock.elapsed()
    this.announce(gameData.eventTypes.copy_score_update)
  }
  /** Returns the seconds until a star is lost. They also pass while the map is loading. */
  getStarTime() {
    return Math.max(0, this.waveTotalTime - (platform.clock.elapsed() - this.scoreTime) / MS.second)
  }

  updateCopyCollectInfo(counts: ReadonlyMap<number, number>) {
    this.collectInfoList = counts
  }
  canCollect(collectId: number) {
    return !this.collectInfoList || (this.collectInfoList.get(collectId) ?? 0) > 0
  }

  reset() {
    this.missionId = 0
    this.leftTime = this.totalTime = this.stopTime = 0
    this.monsterRemain = this.monsterTotal = 0
    this.wave = this.waveTotal = 0
  }
  override dispose() {
    this.reset()
    this.copyTemplate = undefined
    this.copyMissionTempInfo = undefined
    super.dispose()
  }
}
