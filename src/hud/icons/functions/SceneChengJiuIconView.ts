import { app, gameData } from '../../../core/app'
import { MODULETYPE } from '../../../data/types/ModuleType'
import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { POPUPTYPE } from '../../../data/types/PopUpType'
import { SceneBaseIconView } from '../SceneBaseIconView'

/** The icon of achievements. Their data model counts the red dots, not the general counter. */
export class SceneChengJiuIconView extends SceneBaseIconView {
  override getPopTypeLst() {
    return [POPUPTYPE.CHENGJIU_ACTIVE]
  }
  protected override get dotCount() {
    return gameData.achievementInfo.getAchieveActiveNum()
  }

  override onClick() {
    const { achievementInfo } = gameData
    const claimable = [PANELTABTYPE.chengjiu, achievementInfo.getActiveBigType(), achievementInfo.getActiveSmallType()]
    app.moduleManager.openModule(MODULETYPE.chengjiu, this.dotCount > 0 ? claimable : undefined)
  }
}
