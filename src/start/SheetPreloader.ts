import { app } from '../core/app'
import { COMMONSTATICTYPE } from '../data/types/CommonStaticType'

/** Ticks between the starts of two sheets, at least. */
const PAUSE = 10

/** Loads the sheets that the first windows and the scene will need, one after the other, and keeps them. */
export class SheetPreloader {
  private sheetList: string[] = []
  private tickCount = 0
  private sheetLoaded = true

  /** When a role has entered the game. */
  startPreload() {
    const { resourcePaths } = app
    this.sheetList = [
      resourcePaths.getSkillIconSheetPath(),
      resourcePaths.getSceneSkillIconSheetPath(),
      resourcePaths.getBuffIconSheetPath(),
      resourcePaths.getSceneIconSheetPath(),
    ]
    app.ticker.addFrameCallback(this.sheetTick, this)
  }

  private sheetTick() {
    if (--this.tickCount > 0 || !this.sheetLoaded) return
    const path = this.sheetList.shift()
    if (!path) return app.ticker.removeFrameCallback(this.sheetTick, this)
    this.tickCount = PAUSE
    this.sheetLoaded = false
    app.loadManager.loadPlist(path, this.onSheetLoaded, this, COMMONSTATICTYPE.releaseNever)
  }
  private onSheetLoaded() {
    this.sheetLoaded = true
  }
}
