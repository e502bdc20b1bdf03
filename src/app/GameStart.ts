import { app, setApp, setGameData } from '../core/app'
import { MODULETYPE } from '../data/types/ModuleType'
import type { GameScene } from '../platform/host/GameScene'
import { setPlatform } from '../platform/Platform'
import { AppContext } from './AppContext'
import { GameData } from './GameData'

/** Starts the client on a scene of the host. */
export class GameStart {
  constructor(scene: GameScene) {
    setPlatform(scene.platform)
    setGameData(new GameData(scene))
    const context = new AppContext(scene)
    setApp(context)
    context.init()
  }

  /** Where the player begins, with files that are up to date. */
  openLogin() {
    app.versionControl.init(() => app.moduleManager.openModule(MODULETYPE.startModule))
  }
}
