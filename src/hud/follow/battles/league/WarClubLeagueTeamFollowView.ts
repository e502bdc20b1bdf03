import { app, gameData } from '../../../../core/app'
import { onPress } from '../../../../ui/display/onPress'
import type { ScenePanelController } from '../../../ScenePanelController'
import { BaseWarFollowPanel } from '../../BaseWarFollowPanel'
import { WarClubLeaguePreFollowPanel } from './WarClubLeaguePreFollowPanel'
import type { warClubLeagueTeamFollowPanel } from './WarClubLeagueTeamFollowView.layout'

const ROUND_DEPTH = 11

/** The camp in which the guilds wait for the next round of the league. */
export class WarClubLeagueTeamFollowView extends BaseWarFollowPanel<typeof warClubLeagueTeamFollowPanel> {
  constructor(controller: ScenePanelController) {
    super(controller, 'warClubLeagueTeamFollowPanel.ExportJson')
  }
  protected override getWarInfo() {
    return gameData.warInfo.warClubLeagueInfo
  }
  protected override getTimerData() {
    return undefined
  }
  protected override getCountDownData() {
    return 0
  }

  override prepare() {
    super.prepare()
    const round = this.keep(app.layerManager.hudLayer.addChild(new WarClubLeaguePreFollowPanel(), ROUND_DEPTH))
    round.setPosition(gameData.screenWidth - 500, gameData.screenHeight - 210)
    onPress(this.getChildByName('btnDo'), () => app.eventBus.announce(gameData.eventTypes.common_showTeamPanel))
  }
}
