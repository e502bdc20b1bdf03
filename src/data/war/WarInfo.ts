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
  /** Whether the player has left a dungeon or battle before. Only then does the next one start with a countdown. */
  sceneCleared = false
  /** The roles on the map. `undefined` until the player enters the game. */
  sceneInfo: SceneInfo | undefined

  addListeners() {
    this.war2v2Info.addListeners()
  }
  setSceneInfo(sceneInfo: SceneInfo) {
    this.sceneInfo = sceneInfo
  }

  /** Called when the own role leaves a dungeon or battle. */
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
