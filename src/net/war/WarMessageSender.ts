import { app, gameData } from '../../core/app'
import type { WarComplateInfo } from '../../data/war/WarComplateInfo'
import {
  LeagueBattleAnswer,
  LeagueFightersAnswer,
  LeagueFightersRequest,
  LeagueFinalAnswer,
  LeagueGainAnswer,
  LeagueMatchAnswer,
  LeagueRankingAnswer,
  LeagueRankingRequest,
  LeagueResultAnswer,
  LeagueRoundAnswer,
  LeagueRoundRequest,
  PairAgreeRequest,
  PairAnswer,
  PairAwardRequest,
  PairAwardsAnswer,
  PairFightingMateAnswer,
  PairHoldingAnswer,
  PairInvitationAnswer,
  PairInviteRequest,
  PairMatchAnswer,
  PairMatchRequest,
  PairQuitRequest,
  PairTimeAnswer,
  PavilionAwardRequest,
  PavilionAwardsAnswer,
  PavilionLayerRequest,
  PavilionMasterAnswer,
  PavilionMastersAnswer,
  PavilionMastersRequest,
  PavilionRankingAnswer,
  PavilionRankingRequest,
  PavilionSelfAnswer,
  PavilionSwordsAnswer,
  PavilionVisitAnswer,
  PavilionVisitRequest,
  SportsChallengeRequest,
  SportsKillsAnswer,
  SportsLeadersAnswer,
  SportsLeadersRequest,
  SportsLifeAnswer,
  SportsMatchRequest,
  SportsOpponentAnswer,
  SportsRankingAnswer,
  SportsRankingRequest,
  SportsScoresAnswer,
  SportsScoresRequest,
  WarCompleteAnswer,
} from './warMessages'

/** Battles between players. They are entered like dungeons. */
export class WarMessageSender {
  add() {
    app.messageManager.handle(WarCompleteAnswer, ({ result }) => this.onWarComplete(result))
    this.handleSports()
    this.handlePavilion()
    this.handlePairs()
    this.handleLeague()
  }

  /** The sword pavilion has no winner, only a ranking of the layer. */
  private onWarComplete(result: WarComplateInfo) {
    const { warJianGeInfo } = gameData.warInfo
    if (result.warId !== warJianGeInfo.getCopyId()) {
      app.eventBus.announce(gameData.eventTypes.warCompelteInfo, result)
    } else if (result.value1 > 0) warJianGeInfo.showJianGeRankPanel(result.value1)
  }

  private handleSports() {
    const { messageManager } = app
    const { warSportsInfo } = gameData.warInfo
    messageManager.handle(SportsLeadersAnswer, (answer) => warSportsInfo.setPanelRankInfo(answer))
    messageManager.handle(SportsRankingAnswer, (answer) => warSportsInfo.setPanelAwardRankInfo(answer))
    messageManager.handle(SportsKillsAnswer, (answer) => warSportsInfo.setKillFollowInfo(answer))
    messageManager.handle(SportsScoresAnswer, (answer) => warSportsInfo.setScoreFollowInfo(answer))
    messageManager.handle(SportsOpponentAnswer, (answer) => warSportsInfo.setFightOtherFollowInfo(answer))
    messageManager.handle(SportsLifeAnswer, (answer) => warSportsInfo.setPlayerBloorFollowInfo(answer))
  }

  private handlePavilion() {
    const { messageManager } = app
    const { warJianGeInfo } = gameData.warInfo
    messageManager.handle(PavilionAwardsAnswer, ({ claimed }) => warJianGeInfo.warDouFaAwardReturn(claimed))
    messageManager.handle(PavilionSelfAnswer, ({ bravery, swords }) => {
      warJianGeInfo.warDouFaSelfInfoReturn(bravery, swords)
    })
    messageManager.handle(PavilionSwordsAnswer, ({ swords }) => warJianGeInfo.warDouFaShengJianReturn(swords))
    messageManager.handle(PavilionMasterAnswer, ({ name, swords }) => {
      warJianGeInfo.warDouFaLayerBaZhuReturn(name, swords)
    })
    messageManager.handle(PavilionMastersAnswer, ({ masters }) => warJianGeInfo.warDouFaBaZhuInfoReturn(masters))
    messageManager.handle(PavilionVisitAnswer, ({ layer, exp }) => warJianGeInfo.warDouFaEnterExpInfoReturn(layer, exp))
    messageManager.handle(PavilionRankingAnswer, (answer) => warJianGeInfo.warDouFaRankReturn(answer))
  }

  private handlePairs() {
    const { messageManager } = app
    const { war2v2Info } = gameData.warInfo
    messageManager.handle(PairAnswer, ({ mate }) => war2v2Info.war2v2TeamInfoUpdate(mate))
    messageManager.handle(PairInvitationAnswer, ({ invitation }) => war2v2Info.war2v2InviteUpdate(invitation))
    messageManager.handle(PairMatchAnswer, ({ success }) => war2v2Info.war2v2matchReturnUpdate(success))
    messageManager.handle(PairTimeAnswer, ({ left }) => war2v2Info.war2v2TeamFollowUpdate(left))
    messageManager.handle(PairHoldingAnswer, (answer) => war2v2Info.war2v2TeamOwerUpdate(answer))
    messageManager.handle(PairAwardsAnswer, ({ battles, claimed }) => war2v2Info.war2v2RewardUpdate(battles, claimed))
    messageManager.handle(PairFightingMateAnswer, ({ roleId, name }) => war2v2Info.war2v2InCopyMateInfo(roleId, name))
  }

  private handleLeague() {
    const { messageManager } = app
    const { warClubLeagueInfo } = gameData.warInfo
    messageManager.handle(LeagueRoundAnswer, (answer) => warClubLeagueInfo.warLeagueMatchTimeReturn(answer))
    messageManager.handle(LeagueGainAnswer, (answer) => warClubLeagueInfo.warLeagueInfoReturn(answer))
    messageManager.handle(LeagueRankingAnswer, (answer) => warClubLeagueInfo.warLeagueRankReturn(answer))
    messageManager.handle(LeagueMatchAnswer, (answer) => warClubLeagueInfo.warLeagueMatchReturn(answer))
    messageManager.handle(LeagueBattleAnswer, (answer) => warClubLeagueInfo.warLeagueBattleInfoReturn(answer))
    messageManager.handle(LeagueResultAnswer, (answer) => warClubLeagueInfo.warLeagueOneResultReturn(answer))
    messageManager.handle(LeagueFinalAnswer, (answer) => warClubLeagueInfo.warLeagueFinalReturn(answer))
    messageManager.handle(LeagueFightersAnswer, (answer) => warClubLeagueInfo.warLeaguePepoRankReturn(answer))
  }

  // The sports battle

  sendWarSportsRankInfo() {
    app.messageManager.request(SportsLeadersRequest, {})
  }
  sendWarSportsAwardRankInfo() {
    app.messageManager.request(SportsRankingRequest, {})
  }
  sendWarSportsFollowPanelInfo() {
    app.messageManager.request(SportsScoresRequest, {})
  }
  /** `type` is one of `SportsMatch`. */
  sendWarSportsFightMatch(type: number) {
    app.messageManager.request(SportsMatchRequest, { type })
  }
  sendWarSportsChanllegePlayer(roleId: number) {
    app.messageManager.request(SportsChallengeRequest, { roleId })
  }

  // The sword pavilion

  sendClaimYingYongReward(bravery: number) {
    app.messageManager.request(PavilionAwardRequest, { bravery })
  }
  sendJianGeCrossLayer(layer: number) {
    app.messageManager.request(PavilionLayerRequest, { layer })
  }
  sendJianGeBaZhuInfo() {
    app.messageManager.request(PavilionMastersRequest, {})
  }
  sendJianGeGetEnterExpInfo() {
    app.messageManager.request(PavilionVisitRequest, {})
  }
  sendJianGeGetRankInfo(layer: number) {
    app.messageManager.request(PavilionRankingRequest, { layer })
  }

  // Two against two

  send2v2Invite(roleId: number) {
    app.messageManager.request(PairInviteRequest, { roleId })
  }
  send2v2Agree(roleId: number) {
    app.messageManager.request(PairAgreeRequest, { roleId })
  }
  /** Ends the pair. Either of the two players can do this. */
  send2v2Quit() {
    app.messageManager.request(PairQuitRequest, {})
  }
  /** `type` is one of `PairMatch`. */
  send2v2match(type: number) {
    app.messageManager.request(PairMatchRequest, { type })
  }
  send2v2Reward(battles: number) {
    app.messageManager.request(PairAwardRequest, { battles })
  }

  // The guild league

  sendAskWarLeagueMatchTime() {
    app.messageManager.request(LeagueRoundRequest, {})
  }
  /** `type` is one of `LeagueRanking`. */
  sendAskWarLeagueRank(type: number) {
    app.messageManager.request(LeagueRankingRequest, { type })
  }
  sendAskWarLeaguePepoRank() {
    app.messageManager.request(LeagueFightersRequest, {})
  }
}
