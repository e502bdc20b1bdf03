import { app, gameData } from '../../../core/app'
import type { BossTemplateInfo } from '../../../data/tables/BossTemplateInfo'
import { MODEVALUETYPE } from '../../../data/types/ModeValueType'
import { onPress } from '../../../ui/display/onPress'
import { BasePanel } from '../../../ui/panels/BasePanel'
import type { sceneBossRemindPanel } from './SceneBossRemindPanel.layout'

/** A boss that the player follows is about to come back. Other offers wait meanwhile. */
export class SceneBossRemindPanel extends BasePanel<typeof sceneBossRemindPanel> {
  override maskOpacity = MODEVALUETYPE.none
  private boss: BossTemplateInfo | undefined

  constructor() {
    super('sceneBossRemindPanel.ExportJson')
    app.mainPopTester?.quickUseIsShow(true)
    this.atEnd(() => {
      app.mainPopTester?.quickUseIsShow(false)
      app.bossTester.currRemindBoss = undefined
    })
    onPress(this.getChildByName('sureBtn'), () => this.go())
    onPress(this.getChildByName('btnClose'), () => this.dispose())
    this.listen(app.eventBus, gameData.eventTypes.mainmenu_rowsFold, this.giveWay)
    this.giveWay()
  }
  /** To icons that the player has unfolded. */
  private giveWay() {
    const { isFolded = true } = app.sceneModule?.panelController.mainMenu2.localIconController.folds ?? {}
    this.setVisible(isFolded)
  }

  setData(boss: BossTemplateInfo) {
    this.boss = boss
    const isBack = gameData.bossInfo.getBossRefreshDate(boss.bossID) <= gameData.serverTime.getServerTimeSec()
    this.getChildByName('txtTitle').setString(isBack ? 'BOSS已刷新' : '5分钟后刷新')
    this.getChildByName('txtDes').setString(boss.getMonsterTemplate()?.name ?? '')
  }
  private go() {
    if (this.boss) app.sceneModule?.walkController.walkToMonsterByTemplateID(this.boss.bossID)
    this.dispose()
  }
}
