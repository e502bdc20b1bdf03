import { app, gameData } from '../../../core/app'
import type { BossTemplateInfo } from '../../../data/tables/BossTemplateInfo'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { onPress } from '../../../ui/display/onPress'
import { PromptPanel } from '../../prompts/PromptPanel'
import type { sceneBossRemindPanel } from './SceneBossRemindPanel.layout'

/** Reminds the player that a boss he follows is about to return. Other offers wait meanwhile. */
export class SceneBossRemindPanel extends PromptPanel<typeof sceneBossRemindPanel> {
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
  }

  setData(boss: BossTemplateInfo) {
    this.boss = boss
    const isBack = gameData.bossInfo.getBossRefreshDate(boss.bossID) <= gameData.serverTime.getServerTimeSec()
    this.getChildByName('txtTitle').setString(isBack ? 'BOSS已刷新' : '5分钟后刷新')
    this.getChildByName('txtDes').setString(boss.getMonsterTemplate()?.name ?? '')
  }
  private go() {
    const { boss } = this
    if (boss) goTo(boss)
    this.dispose()
  }
}

/** Opens the boss window for the void realm, because the window knows the conditions of entry. */
function goTo({ bossID, bossType, mapID }: BossTemplateInfo) {
  const isInVoid = bossType === gameData.templates.bossTemplateList.TYPE_XWJD
  if (isInVoid && mapID !== gameData.currentMapId)
    app.moduleManager.openModule(MODULETYPE.boss, [PANELTABTYPE.bossXWJD, bossID])
  else app.sceneModule?.walkController.walkToMonsterByTemplateID(bossID)
}
