import { app, gameData } from '../../../core/app'
import { ALTAR } from '../../../data/war/warRules'
import { onPress } from '../../../ui/display/onPress'
import type { ScenePanelController } from '../../ScenePanelController'
import { BaseWarFollowPanel } from '../BaseWarFollowPanel'
import { SandGlass } from './SandGlass'
import type { war2v2FollowPanel } from './War2v2FollowView.layout'
import { War2v2SandBox } from './War2v2SandBox'

const CAMPS = [1, 2, 3]
const PITCH = 68

/** The battle of pairs: who holds the place, and the score of each camp. */
export class War2v2FollowView extends BaseWarFollowPanel<typeof war2v2FollowPanel> {
  private ownGlass: SandGlass | undefined
  private readonly sandBoxes = CAMPS.map((camp) => {
    const box = this.getChildByName('sandBoxes').addChild(new War2v2SandBox(camp))
    box.setPosition((camp - 1) * PITCH, 0)
    return box
  })

  constructor(controller: ScenePanelController) {
    super(controller, 'war2v2FollowPanel.ExportJson')
  }
  protected override getWarInfo() {
    return gameData.warInfo.war2v2Info
  }
  protected override getTimerData(): readonly [caption: string, seconds: number] | undefined {
    const { restTime } = this.getWarInfo()
    return restTime > 0 ? [' 本场结束时间:', restTime] : undefined
  }
  protected override getHelpData() {
    return app.descriptionTable.getDescription('battle09')
  }

  override prepare() {
    super.prepare()
    const info = this.getWarInfo()
    const { war_2v2_follow_info, war_2v2_ower, common_2v2_in_copy_mate_info } = gameData.eventTypes
    onPress(this.getChildByName('btnKill'), () => this.goToPrize())
    this.listen(info, war_2v2_follow_info, () => this.initTimeView())
    this.listen(info, war_2v2_ower, this.owerInfo)
    this.listen(info, common_2v2_in_copy_mate_info, this.mateInfo)
    this.getChildByName('txtName1').setString(gameData.selfPlayerInfo.roleName)
    this.mateInfo()
    this.owerInfo()
  }

  private mateInfo() {
    this.getChildByName('txtName0').setString(this.getWarInfo().mateInCopyName)
  }
  private owerInfo() {
    const { owerID, owerName, curOccupyID, scoreLst } = this.getWarInfo()
    this.getChildByName('txtOwen').setString(owerID ? owerName : '在场景中间')
    const camp = this.controller.sceneInfo.roleList.selfRole?.warState ?? 0
    if (CAMPS.includes(camp)) this.ownGlass ??= this.getChildByName('ownCamp').addChild(new SandGlass(camp))
    this.ownGlass?.setScore(scoreLst[camp - 1] ?? 0)
    for (const [i, box] of this.sandBoxes.entries()) box.setData(curOccupyID, scoreLst[i])
  }

  /** Walks to the player who holds the prize, or to the prize itself. */
  private goToPrize() {
    const { walkController } = this.controller.sceneModule
    const { owerID, owerPosX: x, owerPosY: y } = this.getWarInfo()
    if (owerID > 0) walkController.walkToPointAndFight(gameData.currentMapId, { x, y })
    else walkController.walkToCollectTemplate(ALTAR)
  }
}
