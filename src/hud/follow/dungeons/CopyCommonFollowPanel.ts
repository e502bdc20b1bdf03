import { gameData } from '../../../core/app'
import { COPYTYPE } from '../../../data/types/CopyType'
import type { ScenePanelController } from '../../ScenePanelController'
import { BaseFollowPanel } from '../BaseFollowPanel'
import type { copyCommonFollowPanel } from './CopyCommonFollowPanel.layout'
import { killTarget } from './killTarget'

/** The panel of all dungeons without one of their own: where the player is, and how many enemies are left. */
export class CopyCommonFollowPanel extends BaseFollowPanel<typeof copyCommonFollowPanel> {
  constructor(controller: ScenePanelController) {
    super(controller, 'copyCommonFollowPanel.ExportJson')
  }

  override prepare() {
    super.prepare()
    const { copyId, copyTemplate, copyMissionTempInfo, missionId } = this.copySceneInfo
    const isLongWen = copyId === COPYTYPE.COPY_LONG_WEN
    const title = isLongWen ? gameData.vipInfo.getCopyLongWenMissionStrByMissionId(missionId) : copyTemplate?.name
    this.getChildByName('titleLabel').setString(title ?? '')
    this.getChildByName('missionLabel').setString(copyMissionTempInfo?.name ?? '')
    this.monsterUpdate()
    this.listen(this.copySceneInfo, gameData.eventTypes.copy_waveUpdate, this.monsterUpdate)
  }
  protected override monsterUpdate() {
    this.getChildByName('targetLabel').setString(`击杀${killTarget(this.copySceneInfo)}`)
  }
  protected override copyFinishUpdate() {
    this.initDropChecker()
  }
}
