import { app, gameData } from '../../../../core/app'
import { SecondCounter } from '../../../../core/SecondCounter'
import { LEAGUE_ROUNDS } from '../../../../data/war/WarClubLeagueInfo'
import { NxNode } from '../../../../ui/display/NxNode'
import { onPress } from '../../../../ui/display/onPress'
import type { warClubLeaguePreFollowPanel } from './WarClubLeaguePreFollowPanel.layout'

/** The number of the next round of the guild league, and the time until it begins. A tap shows more. */
export class WarClubLeaguePreFollowPanel extends NxNode<typeof warClubLeaguePreFollowPanel> {
  private left = 0
  private readonly counter = this.keep(new SecondCounter((left) => this.showTime(left)))

  constructor() {
    super('warClubLeaguePreFollowPanel.ExportJson')
    const { eventTypes, warInfo } = gameData
    onPress(this.getChildByName('bg0'), () => {
      app.eventBus.announce(eventTypes.common_war_club_league_detail, this.left)
    })
    this.listen(warInfo.warClubLeagueInfo, eventTypes.war_club_league_time, this.timeUpdate)
    this.timeUpdate()
    app.warMessageSender.sendAskWarLeagueMatchTime()
  }

  private timeUpdate() {
    const { joinNum, totalScore, index, restTime } = gameData.warInfo.warClubLeagueInfo
    const isOver = index > LEAGUE_ROUNDS
    this.getChildByName('txtNum').setString(`${joinNum}人参战`)
    this.getChildByName('txtScore').setString(totalScore)
    this.getChildByName('txtIndex').setString(`第${Math.min(index, LEAGUE_ROUNDS)}/${LEAGUE_ROUNDS}轮`)
    this.getChildByName('txt2').setVisible(!isOver)
    this.counter.start(isOver ? 0 : restTime)
    if (isOver) this.getChildByName('txtTime').setString('本轮匹配已结束')
  }
  private showTime(left: number) {
    this.left = left
    this.getChildByName('txtTime').setString(gameData.serverTime.minutesToHourMinStr(left))
  }
}
