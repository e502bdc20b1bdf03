import { app, gameData } from '../core/app'
import { loadBytes } from '../core/loading/loadBytes'
import { reportOnce } from '../core/log'
import { loadRequired } from './loadRequired'

const LOST = '资源加载失败，请检查网络后重试'
/** Share of the progress bar for each sheet, in percent. */
const SHARE = 16

export const startSheets = ['luaGameUI0.png', 'plist/skillPack.png']

/** Loads the files that are needed to draw anything: the windows' layouts and the two sheets with their pictures. */
export class StartFiles {
  private loadedSheets = 0
  private tickCount = 0
  private steps = 0

  /** `done` is called when all files are loaded. The host shows the progress or the failure. */
  load(done: () => void) {
    const path = app.resourcePaths.getUIDataPath()
    const read = (bytes: Uint8Array | undefined) => {
      if (bytes && this.readLayouts(path, bytes)) this.loadSheets(done)
      else this.fail()
    }
    loadRequired(
      path,
      () => loadBytes(path, this, read),
      () => this.fail(),
    )
  }

  private readLayouts(path: string, data: Uint8Array) {
    try {
      gameData.uiLayoutList.loadData(data)
      return true
    } catch (error) {
      reportOnce(path, error)
      return false
    }
  }

  private loadSheets(done: () => void) {
    app.ticker.addFrameCallback(this.showProgress, this)
    const arrived = ({ error }: { error: string | undefined }) => {
      if (error) return this.fail()
      this.steps = 0
      if (++this.loadedSheets < startSheets.length) return
      app.ticker.removeFrameCallback(this.showProgress, this)
      done()
    }
    for (const sheet of startSheets) {
      const path = app.resourcePaths.getOutpicSource(sheet)
      const load = () => app.loadManager.loadPlist(path, arrived, this)
      loadRequired(path, load, () => this.fail())
    }
  }
  private fail() {
    app.ticker.removeFrameCallback(this.showProgress, this)
    app.scene.failUpdate(LOST)
  }

  /** Advances slowly even while nothing arrives, but never beyond the current sheet. */
  private showProgress() {
    if (++this.tickCount % app.ticker.frames3) return
    this.steps++
    const base = this.loadedSheets * SHARE
    app.scene.setProgress(Math.min(base + SHARE, base + this.steps))
    app.scene.setTips(`正在检测第${this.loadedSheets + 1}个游戏资源，如果太久没反应，请退出游戏重进。`)
  }
}
