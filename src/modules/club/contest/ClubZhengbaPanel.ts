import { app, gameData } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import { NAMETYPE } from '../../../data/types/NameType'
import { onPress } from '../../../ui/display/onPress'
import { HelpView } from '../../../ui/inputs/HelpView'
import { NxBaseTabPanel } from '../../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../../ui/panels/TabPlace'
import type { ClubModule } from '../ClubModule'
import { ClubZBRankView } from './ClubZBRankView'
import type { clubZhengbaPanel } from './ClubZhengbaPanel.layout'
import { contestDots } from './contestDots'

const RANKING_PLACE = { x: 108, y: 217 }
const BEGINS_AT = '19:00'
/** The day of the server on which the first contest takes place. */
const FIRST_DAY = 8

/** The guild contest: its last result and the next date. */
export class ClubZhengbaPanel extends NxBaseTabPanel<ClubModule, typeof clubZhengbaPanel> {
  private ranking: ClubZBRankView | undefined

  constructor(place: TabPlace<ClubModule>) {
    super(place, 'clubZhengbaPanel.ExportJson')
    const { clubActivityInfo, eventTypes } = gameData
    this.getChildByName('tipsBtn').addChild(new HelpView(app.descriptionTable.getDescription('zhengba01')))
    const awards = COPYTYPE.getCopyTemplate(COPYTYPE.CLUB_ZHENGBA)?.missions[0]?.passItems ?? []
    for (const [i, name] of (['showItemBg1', 'showItemBg2'] as const).entries()) {
      const cell = this.getChildByName(name).addChild(app.uiFactory.newItemGrid({ cellBackground: false }))
      cell.setInfo(awards[i])
    }
    onPress(this.getChildByName('joinBtn'), () => app.copyTester.enterCopy(COPYTYPE.CLUB_ZHENGBA, { show: true }))
    onPress(this.getChildByName('jzjgBtn'), () => app.eventBus.announce(eventTypes.showClubZBJZJGPanel))
    this.listen(clubActivityInfo, eventTypes.club_updateTotalRankInfo, this.updateView)
    this.listen(app.eventBus, eventTypes.global_dayUpdate, this.showNextContest)
    this.listen(app.eventBus, eventTypes.pop_update, this.updateRedDots)
    this.updateRedDots()
    app.clubActivityMessageSender.sendGetTotalRankInfo()
  }

  private updateRedDots() {
    this.getChildByName('jzjgBtn').setRedDot(app.mainPopTester?.getPopCount(contestDots) ?? 0)
  }

  private updateView() {
    const isFirst = !gameData.clubActivityInfo.totalRankList.length
    this.getChildByName('firstRankImg').setVisible(isFirst)
    this.getChildByName('firstRankLabel').setVisible(isFirst)
    if (!isFirst && !this.ranking) {
      this.ranking = this.addChild(new ClubZBRankView())
      this.ranking.setPosition(RANKING_PLACE.x, RANKING_PLACE.y)
    }
    this.showNextContest()
  }
  private showNextContest() {
    const day = dayOfContest()
    this.getChildByName('startWeekTime').setString(`(${day})`)
    this.getChildByName('timeLabel').setString(`${day}${BEGINS_AT}`)
  }
}

/** Returns the day of the next contest. It is a Sunday, except for the first one. Weeks begin on Monday. */
function dayOfContest() {
  const { clubActivityInfo, serverTime } = gameData
  const daysLeft = FIRST_DAY - serverTime.getOpenServerDay()
  if (clubActivityInfo.totalRankList.length || daysLeft < 0) return '本周日'
  const day = serverTime.getWeekDay() + daysLeft
  return (day <= 7 ? '本' : '下') + NAMETYPE.weekStrList[day % 7]
}
