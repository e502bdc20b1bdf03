import { app, gameData } from '../../../../core/app'
import { SecondCounter } from '../../../../core/SecondCounter'
import { LEAGUE_ROUNDS } from '../../../../data/war/WarClubLeagueInfo'
import type { WarRankInfo } from '../../../../data/war/WarRankInfo'
import { LeagueRanking } from '../../../../data/war/warRules'
import { onPress } from '../../../../ui/display/onPress'
import { UITabButtonII } from '../../../../ui/display/UITabButtonII'
import { RowList } from '../../../../ui/lists/RowList'
import { BasePanel } from '../../../../ui/panels/BasePanel'
import type { warClubLeagueDetailPanel } from './WarClubLeagueDetailPanel.layout'
import { WarClubLeagueRankItem } from './WarClubLeagueRankItem'

/** The standings of the guilds, the own player's gains, and the time until the next round. */
export class WarClubLeagueDetailPanel extends BasePanel<typeof warClubLeagueDetailPanel> {
  private readonly counter = this.keep(
    new SecondCounter((left) => {
      this.getChildByName('txtTime').setString(gameData.serverTime.minutesToHourMinStr(left))
    }),
  )
  private readonly tabs = [this.newTab('btnTab0', '本服排行'), this.newTab('btnTab1', '全服排行')]
  private readonly clubs = new RowList(
    this.getChildByName('rankDataItem__1'),
    (club: WarRankInfo) => new WarClubLeagueRankItem(club),
  )

  constructor(secondsToNextRound: number) {
    super('warClubLeagueDetailPanel.ExportJson')
    const { eventTypes, warInfo } = gameData
    const { warClubLeagueInfo } = warInfo

    onPress(this.getChildByName('btnPepoRnak'), () => app.panelManager.showPanel('WarClubLeagurPepoRankPanel'))
    for (const [type, tab] of this.tabs.entries()) onPress(tab, () => this.showView(type))
    this.listen(warClubLeagueInfo, eventTypes.war_club_league_time, this.timeUpdate)
    this.listen(warClubLeagueInfo, eventTypes.war_club_league_info, this.infoUpdate)
    this.listen(warClubLeagueInfo, eventTypes.war_club_league_rank, ({ data: type }) => this.rankUpdate(type))

    this.counter.start(secondsToNextRound)
    this.timeUpdate()
    this.infoUpdate()
    this.rankUpdate(LeagueRanking.ownServer)
    this.showView(LeagueRanking.ownServer)
  }

  private timeUpdate() {
    const { totalScore, joinNum, index } = gameData.warInfo.warClubLeagueInfo
    const isOver = index > LEAGUE_ROUNDS
    this.getChildByName('txtScore').setString(totalScore)
    this.getChildByName('txtNum').setString(joinNum)
    this.getChildByName('txtIndex').setString(`${Math.min(index, LEAGUE_ROUNDS)}/${LEAGUE_ROUNDS}`)
    this.getChildByName('txt1').setVisible(!isOver)
    if (!isOver) return
    this.counter.dispose()
    this.getChildByName('txtTime').setString('本轮匹配已结束')
  }
  private infoUpdate() {
    const { bangGong, score } = gameData.warInfo.warClubLeagueInfo
    this.getChildByName('txtGX').setString(bangGong)
    this.getChildByName('txtScoreGX').setString(score)
  }

  // The ranking

  private showView(type: number) {
    this.selectTab(type)
    app.warMessageSender.sendAskWarLeagueRank(type)
  }
  private newTab(place: 'btnTab0' | 'btnTab1', caption: string) {
    const tab = this.getChildByName(place).addChild(new UITabButtonII('plain'))
    tab.setLabel(caption)
    return tab
  }
  private selectTab(type: number) {
    for (const [i, tab] of this.tabs.entries()) tab.setSelectState(i === type)
  }
  /** Shows the last answer under the tab to which it belongs. */
  private rankUpdate(type: number) {
    const { clubRank, rankBenFuLst, rankAllLst } = gameData.warInfo.warClubLeagueInfo
    this.getChildByName('txtRank').setString(clubRank < 0 ? '50+' : clubRank)
    const clubs = type === LeagueRanking.ownServer ? rankBenFuLst : rankAllLst
    if (!clubs) return
    this.selectTab(type)
    this.clubs.show(clubs)
  }
}
