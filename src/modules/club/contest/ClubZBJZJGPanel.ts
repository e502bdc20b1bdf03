import { app, gameData } from '../../../core/app'
import { CONTEST_DAILY_AWARD } from '../../../data/club/ClubActivityInfo'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { POPUPTYPE } from '../../../data/types/PopUpType'
import { onPress } from '../../../ui/display/onPress'
import { setNxBtnEnabled } from '../../../ui/display/setNxBtnEnabled'
import { FigureEffectView } from '../../../ui/effects/FigureEffectView'
import { CellDropBagList } from '../../../ui/grids/CellDropBagList'
import { BasePanel } from '../../../ui/panels/BasePanel'
import { showRankedName } from '../../../ui/text/showRankedName'
import { ClubEndRewardPanel } from './ClubEndRewardPanel'
import type { clubZBJZJGPanel } from './ClubZBJZJGPanel.layout'
import { ClubZBWinRewardPanel } from './ClubZBWinRewardPanel'

const cells = { space: 18, needBlank: false }

/** The winner of the guild contest and its rewards. */
export class ClubZBJZJGPanel extends BasePanel<typeof clubZBJZJGPanel> {
  private figure: FigureEffectView | undefined

  constructor() {
    super('clubZBJZJGPanel.ExportJson')
    const { clubActivityInfo, eventTypes, templates } = gameData
    const { activityRankAwardTemplateList, dropBagTemplateList } = templates
    const [dailyBag = 0] = activityRankAwardTemplateList.getEntriesByType(CONTEST_DAILY_AWARD)?.[0]?.itemList[0] ?? []
    const powerRow = this.getChildByName('powerPos').addChild(new CellDropBagList(2, cells))
    const dailyRow = this.getChildByName('rewardPos').addChild(new CellDropBagList(3, cells))
    powerRow.setData(dropBagTemplateList.clubZBWinnerPowerDropId)
    dailyRow.setData(dailyBag)

    onPress(this.getChildByName('winRewardBtn'), () => new ClubZBWinRewardPanel().show())
    onPress(this.getChildByName('winEndBtn'), () => new ClubEndRewardPanel().show())
    onPress(this.getChildByName('getRewardBtn'), () => {
      clubActivityInfo.dailyRequest.send(() => app.clubActivityMessageSender.sendGetWinDailyAdward())
    })
    onPress(this.getChildByName('lookBtn'), () => {
      app.moduleManager.openModule(MODULETYPE.club, [PANELTABTYPE.clubZhengba, PANELTABTYPE.clubActivity])
      this.dispose()
    })
    this.listen(clubActivityInfo, eventTypes.club_updateTotalRankInfo, this.updateView)
    this.listen(clubActivityInfo, eventTypes.club_updateWinDailyAward, this.updateGetRewardBtn)
    this.listen(app.eventBus, eventTypes.pop_update, this.updateRedDots)
    this.updateView()
    this.updateRedDots()
    this.updateGetRewardBtn()
    app.clubActivityMessageSender.sendGetTotalRankInfo()
    // The popup for ended streaks needs this data when it opens.
    app.clubActivityMessageSender.sendGetRewardInfo()
  }

  private updateView() {
    const { winClubName, winMonitorInfo: leader, winTimes } = gameData.clubActivityInfo
    this.getChildByName('winTimes').setString(`${winTimes}次`)
    this.getChildByName('winClubName').setString(winClubName)
    for (const name of ['clubInfoBg', 'touxianImg', 'monitorImg', 'monitorName'] as const) {
      this.getChildByName(name).setVisible(leader !== undefined)
    }
    this.getChildByName('noWinnerImg').setVisible(!leader)
    this.figure?.dispose()
    this.figure = leader && this.getChildByName('figurePos').addChild(new FigureEffectView(leader.figureStyle))
    const { x: middle } = this.getChildByName('clubInfoBg')
    if (leader) showRankedName(leader, this.getChildByName('touxianImg'), this.getChildByName('monitorName'), middle)
  }

  private updateGetRewardBtn() {
    const { canGotWinDailyAdward } = gameData.clubActivityInfo
    const button = this.getChildByName('getRewardBtn')
    button.setRedDot(canGotWinDailyAdward)
    setNxBtnEnabled(button, canGotWinDailyAdward)
  }
  private updateRedDots() {
    const count = (kind: number) => app.mainPopTester?.getPopCount([kind]) ?? 0
    this.getChildByName('winRewardBtn').setRedDot(count(POPUPTYPE.CLUB_ZBGETWINALLOT))
    this.getChildByName('winEndBtn').setRedDot(count(POPUPTYPE.CLUB_ZBGETENDALLOT))
  }
}
