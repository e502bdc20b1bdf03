import { app, gameData } from '../../core/app'
import { CopyBaptSceneInfo } from '../../data/copy/CopyBaptSceneInfo'
import { CopyExpSceneInfo } from '../../data/copy/CopyExpSceneInfo'
import { CopyHorseSceneInfo } from '../../data/copy/CopyHorseSceneInfo'
import { CopyNewExitRewardInfo } from '../../data/copy/CopyNewExitRewardInfo'
import { CopyNewSweepInfo } from '../../data/copy/CopyNewSweepInfo'
import { MESSAGETYPE } from '../../data/types/MessageType'
import {
  CopyAreaRequest,
  CopyBuyCountRequest,
  CopyClearWaitRequest,
  CopyCollectAnswer,
  CopyColorsAnswer,
  CopyColorsRequest,
  CopyDropsAnswer,
  CopyEnterAnswer,
  CopyEnterCountAnswer,
  CopyEnterRequest,
  CopyExitAnswer,
  CopyExitRequest,
  CopyExpAnswer,
  CopyFinishedAnswer,
  CopyHorseAnswer,
  CopyHorseRequest,
  CopyIdValueRequest,
  CopyInspireAnswer,
  CopyInspireRequest,
  CopyKillsAnswer,
  CopyKillsRequest,
  CopyMaxStageAnswer,
  CopyMonstersAnswer,
  CopyResultAnswer,
  CopyScoreAnswer,
  CopySettleRequest,
  CopyStatesRequest,
  CopyStatsAnswer,
  CopyStatsRequest,
  CopySweepAnswer,
  CopySweepRequest,
  CopyTimeAnswer,
  CopyTimeRequest,
  CopyWaveAnswer,
  CopyWaveRequest,
  MapReturnRequest,
} from './copyMessages'

/** Messages about dungeons that the client ignores. */
const unusedCodes = [MESSAGETYPE.COPY_12802, MESSAGETYPE.COPY_13040]

/** Dungeons. Battles are entered in the same way. */
export class CopyMessageSender {
  add() {
    this.handleVisits()
    this.handleCounts()
    this.handleProgress()
    this.handleKinds()
    for (const code of unusedCodes) app.messageManager.addSocketHandler(code, () => {})
  }

  private handleVisits() {
    const { messageManager, eventBus } = app
    const { copyInfo, warInfo, vipInfo, eventTypes } = gameData
    messageManager.handle(CopyEnterAnswer, ({ copyId, entries, missionId, needCountDown }) => {
      copyInfo.startCopy(copyId, missionId, needCountDown)
      if (entries > 0) vipInfo.addCopyEnterCount(copyId, entries)
    })
    messageManager.handle(CopyExitAnswer, ({ copyId }) => {
      copyInfo.lastCopyId = copyId
      copyInfo.clearCurrentScene()
      warInfo.clearCurrentScene()
      eventBus.announce(eventTypes.copy_exit, copyId)
    })
    messageManager.handle(CopyFinishedAnswer, () => {
      if (copyInfo.curCopySceneInfo) copyInfo.curCopySceneInfo.isWon = true
      eventBus.announce(eventTypes.copy_finished)
    })
    messageManager.handle(CopyResultAnswer, ({ copyId, missionId, victory }) => {
      if (!victory) return eventBus.announce(eventTypes.copy_showFailedPanel, copyId)
      if (copyId <= 0) return
      eventBus.announce(eventTypes.copy_showCompletePanel, new CopyNewExitRewardInfo(copyId, missionId, victory))
    })
    messageManager.handle(CopySweepAnswer, ({ copyId, items }) => {
      vipInfo.sweepRequest.answered()
      const sweep = new CopyNewSweepInfo(copyId, items)
      vipInfo.addCopyEnterCount(copyId, 1)
      sweep.setCanAgain()
      eventBus.announce(eventTypes.showCopySweepSuccessPanel, sweep)
    })
  }

  private handleCounts() {
    const { messageManager, eventBus } = app
    const { vipInfo, eventTypes } = gameData
    // The content is ignored: the client only needs to know that something has changed.
    messageManager.addSocketHandler(MESSAGETYPE.COPY_DATA, () => eventBus.announce(eventTypes.copy_dataUpdate))
    messageManager.handle(CopyStatsAnswer, ({ counts }) => vipInfo.updateCopyStats(counts))
    messageManager.handle(CopyEnterCountAnswer, (counts) => vipInfo.setCopyEnterCount(counts))
    messageManager.handle(CopyMaxStageAnswer, ({ copyId, maxMissionId, maxMissionDay }) => {
      vipInfo.setCopyMaxStage(copyId, maxMissionId, maxMissionDay)
    })
  }

  /** Ignores messages that arrive after the player has left the dungeon. */
  private handleProgress() {
    const { messageManager } = app
    const { copyInfo } = gameData
    messageManager.handle(CopyTimeAnswer, ({ left, total }) => {
      copyInfo.curCopySceneInfo?.updateRemainTime(left, total)
    })
    messageManager.handle(CopyKillsAnswer, ({ left, total }) =>
      copyInfo.curCopySceneInfo?.setMonsterRemain(left, total),
    )
    messageManager.handle(CopyWaveAnswer, ({ wave, total, monsterId }) => {
      copyInfo.curCopySceneInfo?.updateWave(wave, total, monsterId)
    })
    messageManager.handle(CopyScoreAnswer, ({ stars, time }) => copyInfo.curCopySceneInfo?.updateScore(stars, time))
    messageManager.handle(CopyCollectAnswer, ({ counts }) => copyInfo.curCopySceneInfo?.updateCopyCollectInfo(counts))
  }

  private handleKinds() {
    const { messageManager } = app
    const { copyInfo } = gameData
    messageManager.handle(CopyInspireAnswer, ({ byCopper, byIngots }) => {
      copyInfo.getCopyInfo(CopyExpSceneInfo)?.updateNum(byCopper, byIngots)
    })
    messageManager.handle(CopyExpAnswer, ({ exp }) => copyInfo.getCopyInfo(CopyExpSceneInfo)?.updateExp(exp))
    messageManager.handle(CopyColorsAnswer, ({ colors }) => {
      copyInfo.getCopyInfo(CopyBaptSceneInfo)?.updateSeq(colors)
    })
    messageManager.handle(CopyDropsAnswer, ({ drops }) => copyInfo.getCopyInfo(CopyBaptSceneInfo)?.updateDrop(drops))
    messageManager.handle(CopyMonstersAnswer, ({ kills }) => {
      copyInfo.getCopyInfo(CopyBaptSceneInfo)?.updateMonsterCount(kills)
    })
    messageManager.handle(CopyHorseAnswer, (stage) => copyInfo.getCopyInfo(CopyHorseSceneInfo)?.applyUpdate(stage))
  }

  // Entering and leaving

  /** `missionIndex` counts from 0. */
  sendEnterCopy(copyId: number, missionIndex = 0) {
    app.messageManager.request(CopyEnterRequest, { copyId, mission: missionIndex + 1 })
  }
  sendExitCopy() {
    app.messageManager.request(CopyExitRequest, {})
  }
  sendCopySettle() {
    app.messageManager.request(CopySettleRequest, {})
  }
  sendPersonReturn() {
    app.messageManager.request(MapReturnRequest, {})
  }
  sendCopySweep(copyId: number) {
    app.messageManager.request(CopySweepRequest, { copyId })
  }
  /** Stops waiting for a team. */
  cancelMatching(copyId: number) {
    app.teamMessageSender.sendModifyStatus(false, copyId, gameData.teamInfo.missionId)
  }

  // Entries

  sendCopyBuyCount(copyId: number) {
    app.messageManager.request(CopyBuyCountRequest, { copyId })
  }
  sendClearCD(copyId: number) {
    app.messageManager.request(CopyClearWaitRequest, { copyId })
  }

  // Progress

  sendReqCopyTime() {
    app.messageManager.request(CopyTimeRequest, {})
  }
  sendReqCopyKillInfo() {
    app.messageManager.request(CopyKillsRequest, {})
  }
  sendAskForExpInfo() {
    app.messageManager.request(CopyWaveRequest, {})
  }
  /** Payment: 0 = copper, 1 = ingots. */
  sendExpGuWu(payment: number) {
    app.messageManager.request(CopyInspireRequest, { payment })
  }
  sendAskBaptInfo() {
    app.messageManager.request(CopyColorsRequest, {})
  }
  sendBaptArea(area: number) {
    app.messageManager.request(CopyAreaRequest, { area })
  }
  sendAskHorsetInfo() {
    app.messageManager.request(CopyHorseRequest, {})
  }

  // Part of the agreed interface, not called yet

  sendCopyStatRequest(copyIds: readonly number[]) {
    app.messageManager.request(CopyStatsRequest, { copyIds: [...copyIds] })
  }
  sendCopyStateRequest(kind: number) {
    app.messageManager.request(CopyStatesRequest, { kind })
  }
  sendCopyIdValue(copyId: number, value: number) {
    app.messageManager.request(CopyIdValueRequest, { copyId, value })
  }
}
