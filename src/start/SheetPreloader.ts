import { app, gameData } from '../core/app'
import { COMMONSTATICTYPE } from '../data/types/CommonStaticType'
import { platform } from '../platform/Platform'
import { windowPictures } from './windowPictures'

/** Minimum ticks between the starts of two sheets or pictures. */
const PAUSE = 10

/** Backgrounds of windows and popups. With these loaded, they appear at once when they open. */
const grounds = [
  'mainPanelBg.png',
  'mainPanelBg2.png',
  'pay/ui_payMainPanel.png',
  'ui_panelBg1.png',
  'smallPanelBg.png',
  'pay/ui_payItemBg.png',
  'pay/ui_vip_panel1.png',
]

/**
 * Loads and keeps the sheets that the first windows and the scene need, one after the other, so that a bag opens with
 * all its icons. The backgrounds of windows, the complete font, which only texts of other players need, and the
 * pictures of later windows come after the first map.
 */
export class SheetPreloader {
  private groundList: string[] = []
  private sheetList: string[] = []
  private pictureList: string[] = []
  private isOnMap = false
  private tickCount = 0
  private isLoaded = true

  addListeners() {
    app.eventBus.addEventListener(gameData.eventTypes.common_mapArrived, this.onMapArrived, this)
  }

  /** Call this when a role has entered the game. */
  startPreload() {
    const { resourcePaths } = app
    const items = [...gameData.templates.itemTemplateList.records.values()]
    const itemSheets = new Set(items.map(({ iconSheet }) => iconSheet))
    this.groundList = grounds.map((ground) => resourcePaths.getOutpicSource(ground))
    this.sheetList = [
      resourcePaths.getSkillIconSheetPath(),
      resourcePaths.getSceneSkillIconSheetPath(),
      resourcePaths.getBuffIconSheetPath(),
      resourcePaths.getSceneIconSheetPath(),
      // The sheets with the lowest numbers are needed first.
      ...[...itemSheets].sort().map((sheet) => resourcePaths.getGoodsSheetPath(sheet)),
    ]
    this.pictureList = windowPictures()
      .map((picture) => resourcePaths.getOutpicSource(picture))
      .filter((path) => platform.files.exists(path))
    app.ticker.addFrameCallback(this.sheetTick, this)
  }

  private sheetTick() {
    if (this.isOnMap && this.loadNext('loadImage', this.groundList)) return
    if (this.loadNext('loadPlist', this.sheetList)) return
    app.ticker.removeFrameCallback(this.sheetTick, this)
    if (!this.isOnMap) return
    void app.scene.growFont('whole')
    app.ticker.addFrameCallback(this.pictureTick, this)
  }
  private pictureTick() {
    if (!this.loadNext('loadImage', this.pictureList)) app.ticker.removeFrameCallback(this.pictureTick, this)
  }
  /** Loads the next file after a pause, once the previous one is loaded. Returns whether any files remain. */
  private loadNext(load: 'loadPlist' | 'loadImage', paths: string[]) {
    if (--this.tickCount > 0 || !this.isLoaded || !app.preloadManager.isIdle) return true
    const path = paths.shift()
    if (!path) return false
    this.tickCount = PAUSE
    this.isLoaded = false
    app.loadManager[load](path, this.onLoaded, this, COMMONSTATICTYPE.releaseNever)
    return true
  }
  private onLoaded() {
    this.isLoaded = true
  }
  /** Called on each map, to load what is still missing. */
  private onMapArrived() {
    app.preloadManager.whenIdle(() => gameData.chatFaceInfo.loadFaces())
    this.isOnMap = true
    app.ticker.addFrameCallback(this.sheetTick, this)
  }

  /** Call this before the whole client restarts. */
  teardown() {
    app.ticker.removeCallbacksOf(this)
  }
}
