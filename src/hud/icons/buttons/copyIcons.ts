import { app, gameData } from '../../../core/app'
import { say } from '../../../core/say'
import { COPYTYPE } from '../../../data/types/CopyType'
import { EVENTTYPE } from '../../../data/types/EventType'
import { ICONTYPE } from '../../../data/types/IconType'
import { MAPTYPE } from '../../../data/types/MapType'
import type { LocalIconController } from '../LocalIconController'
import { CopyExpIconView } from './CopyExpIconView'
import { CopyJianGeFlyIconView } from './CopyJianGeFlyIconView'
import { MenuIcon } from './MenuIcon'

/** The icons of dungeons and battles. */
export const copyIcons = {
  [ICONTYPE.exitBtn]: (owner: LocalIconController) =>
    new MenuIcon(owner, { picture: 'sceneIconNew/mainmenu_btn402.png', act: leave }),
  [ICONTYPE.drug]: (owner: LocalIconController) =>
    new CopyExpIconView(owner, 'sceneIconNew/ui_copyExp_drug.png', EVENTTYPE.common_copy_exp_drug),
  [ICONTYPE.inspire]: (owner: LocalIconController) =>
    new CopyExpIconView(owner, 'sceneIconNew/ui_copyExp_guwu.png', EVENTTYPE.common_copy_exp_guwu),
  [ICONTYPE.jiange_rank]: (owner: LocalIconController) =>
    new MenuIcon(owner, { picture: 'sceneIconNew/ui_copyJianGe_rank.png', act: showLayerRanking }),
  [ICONTYPE.jiange_fly]: (owner: LocalIconController) => new CopyJianGeFlyIconView(owner),
}
export type CopyIconType = keyof typeof copyIcons

/** Leaves the place, after a question if that has a cost. */
function leave() {
  const warning = getWarning()
  if (warning) gameData.ask(warning, sendExit)
  else sendExit()
}
function getWarning() {
  const { copyInfo, currentMapId, warInfo } = gameData
  if (copyInfo.copyId === COPYTYPE.WARJIANGE_ID) return warInfo.warJianGeInfo.leavingQuestion
  const isOfBoss = MAPTYPE.isWordBossMap(currentMapId) || MAPTYPE.isBossHomeMap(currentMapId)
  return isOfBoss ? '确定要离开本地图吗？' : undefined
}
function sendExit() {
  if (app.copyTester.canExit()) app.copyTester.exit()
}

function showLayerRanking() {
  const { warJianGeInfo } = gameData.warInfo
  if (warJianGeInfo.index) warJianGeInfo.showJianGeRankPanel(warJianGeInfo.index)
  else say('初始层没有排行榜')
}
