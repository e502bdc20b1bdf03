import type { TextKey } from '../../../data/language/LanguagePack'
import type { ScenePanelController } from '../../ScenePanelController'
import type { copyJuexueFollowPanel } from './CopyWYMSFollowPanel.layout'
import { killTarget } from './killTarget'
import { StarFollowPanel } from './StarFollowPanel'

/** By the stars of a cleared floor. With fewer stars the player has to leave. */
const nextTips: Readonly<Record<number, TextKey>> = {
  2: 'scene.ywmsNextTipsContent1',
  3: 'scene.ywmsNextTipsContent',
}

/** The panel of the secret chambers, which are floors below each other. */
export class CopyWYMSFollowPanel extends StarFollowPanel<typeof copyJuexueFollowPanel> {
  protected override readonly starY = 205

  constructor(controller: ScenePanelController) {
    super(controller, 'copyJuexueFollowPanel.ExportJson')
    this.getChildByName('levelLabel').setString(`第${this.floor}层`)
  }
  private get floor() {
    const { copyTemplate, missionId } = this.copySceneInfo
    return Math.max(0, copyTemplate?.getMissionIndexById(missionId) ?? 0) + 1
  }

  protected override updateTarget() {
    this.getChildByName('targetLabel').setString(`击败${killTarget(this.copySceneInfo)}`)
  }
  protected override monsterUpdate() {
    super.monsterUpdate()
    if (!this.copySceneInfo.monsterRemain) this.initExitTips()
  }

  protected override getExitTipsData(): readonly [seconds: number, text: TextKey] {
    const { copyTemplate, score } = this.copySceneInfo
    const isLast = this.floor === copyTemplate?.missions.length
    return [5, (!isLast && nextTips[score]) || 'scene.copyExitTipsContent']
  }
  /** The server moves the player to the next floor, or out. */
  protected override getExitCB() {}
}
