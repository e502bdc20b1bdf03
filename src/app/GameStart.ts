import { app, setApp, setGameData } from '../core/app'
import { MODULETYPE } from '../data/types/ModuleType'
import type { GameScene } from '../platform/host/GameScene'
import { setPlatform } from '../platform/Platform'
import { AppContext } from './AppContext'
import { GameData } from './GameData'

/** Starts the client in a scene of its host. */
export class GameStart {
  constructor(scene: GameScene) {
    setPlatform(scene.platform)
    setGameData(new GameData(scene))
    const context = new AppContext(scene)
    setApp(context)
    context.init()
  }

  /** Updates the files and opens the login. */
  openLogin() {
    app.versionControl.init(() => app.moduleManager.openModule(MODULETYPE.startModule))
  }
}
