import type { SceneInfo } from '../../scene/infos/SceneInfo'
import { War2v2Info } from './War2v2Info'
import { WarClubLeagueInfo } from './WarClubLeagueInfo'
import { WarJianGeInfo } from './WarJianGeInfo'
import { WarSportsInfo } from './WarSportsInfo'

/** The battles between players. */
export class WarInfo {
  readonly warJianGeInfo = new WarJianGeInfo()
  readonly warSportsInfo = new WarSportsInfo()
  readonly war2v2Info = new War2v2Info()
  readonly warClubLeagueInfo = new WarClubLeagueInfo()
  /** A dungeon or battle was left before; only then is the next one counted down. */
  sceneCleared = false
  /** Who is on the map, once the game was entered. */
  sceneInfo: SceneInfo | undefined

  addListeners() {
    this.war2v2Info.addListeners()
  }
  setSceneInfo(sceneInfo: SceneInfo) {
    this.sceneInfo = sceneInfo
  }

  /** The own role has left. */
  clearCurrentScene() {
    this.warJianGeInfo.clear()
    this.warSportsInfo.clear()
    this.war2v2Info.clear()
    this.warClubLeagueInfo.clear()
    this.sceneCleared = true
  }
  resetData() {
    this.warJianGeInfo.resetData()
    this.warSportsInfo.resetData()
    this.war2v2Info.resetData()
    this.warClubLeagueInfo.resetData()
    this.sceneCleared = true
  }
  clearDataWhenCrossDays() {
    this.war2v2Info.clearDataWhenCrossDays()
  }
}
