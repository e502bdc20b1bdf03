import { app, gameData } from '../../core/app'
import { FigureIconView } from '../../ui/effects/FigureIconView'
import { NxBaseTabPanel } from '../../ui/panels/NxBaseTabPanel'
import type { TabPlace } from '../../ui/panels/TabPlace'
import type { WarModule } from './WarModule'
import { WarSportBasePanelInfoView } from './WarSportBasePanelInfoView'
import type { warSportsPanel } from './WarSportsPanel.layout'

const seats = [
  { rank: 1, titleId: 47 },
  { rank: 2, titleId: 48 },
  { rank: 3, titleId: 49 },
] as const

/** The sports battle, with its three best players and the entrance. */
export class WarSportsPanel extends NxBaseTabPanel<WarModule, typeof warSportsPanel> {
  constructor(place: TabPlace<WarModule>) {
    super(place, 'warSportsPanel.ExportJson')
    const { warSportsInfo } = gameData.warInfo
    const infoView = this.addChild(new WarSportBasePanelInfoView(this.module.controller))
    infoView.initCell(warSportsInfo.getCopyTemplateInfo()?.missions[0]?.rewardItems ?? [])
    for (const { rank, titleId } of seats) this.getChildByName(`titleImg${rank}`).addChild(new FigureIconView(titleId))
    if (warSportsInfo.topRankMap.size) this.setRankPanelInfo()
    this.listen(warSportsInfo, gameData.eventTypes.warSportsPanelRankInfo, this.setRankPanelInfo)
    app.warMessageSender.sendWarSportsRankInfo()
  }

  private setRankPanelInfo() {
    const { topRankMap } = gameData.warInfo.warSportsInfo
    for (const { rank } of seats) {
      const { name, career } = topRankMap.get(rank) ?? { name: '虚位以待', career: 0 }
      this.getChildByName(`nameLabel${rank}`).setString(name)
      this.getChildByName(`baZhuImg${rank}`).loadOutPic(`mianHeadView/halfCareer${career}.png`)
    }
  }
}
