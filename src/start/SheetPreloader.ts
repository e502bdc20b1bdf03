import { app, gameData } from '../core/app'
import { COMMONSTATICTYPE } from '../data/types/CommonStaticType'

/** Ticks between the starts of two sheets, at least. */
const PAUSE = 10

/** Windows and popups show theirs at once when they open. */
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
 * Loads the sheets that the first windows and the scene will need, one after the other, and keeps them: a bag opens filled.
 * What only the texts of other players need comes after all that the first map does.
 */
export class SheetPreloader {
  private sheetList: string[] = []
  private isOnMap = false
  private tickCount = 0
  private sheetLoaded = true

  addListeners() {
    app.eventBus.addEventListener(gameData.eventTypes.common_mapArrived, this.onMapArrived, this)
  }

  /** When a role has entered the game. */
  startPreload() {
    const { loadManager, resourcePaths } = app
    const items = [...gameData.templates.itemTemplateList.records.values()]
    const itemSheets = new Set(items.map(({ iconSheet }) => iconSheet))
    for (const ground of grounds) {
      loadManager.loadImage(resourcePaths.getOutpicSource(ground), undefined, this, COMMONSTATICTYPE.releaseNever)
    }
    gameData.chatFaceInfo.loadFaces()
    this.sheetList = [
      resourcePaths.getSkillIconSheetPath(),
      resourcePaths.getSceneSkillIconSheetPath(),
      resourcePaths.getBuffIconSheetPath(),
      resourcePaths.getSceneIconSheetPath(),
      // What is needed first has the lowest numbers.
      ...[...itemSheets].sort().map((sheet) => resourcePaths.getGoodsSheetPath(sheet)),
    ]
    app.ticker.addFrameCallback(this.sheetTick, this)
  }

  private sheetTick() {
    if (--this.tickCount > 0 || !this.sheetLoaded) return
    const path = this.sheetList.shift()
    if (!path) return this.onSheetsLoaded()
    this.tickCount = PAUSE
    this.sheetLoaded = false
    app.loadManager.loadPlist(path, this.onSheetLoaded, this, COMMONSTATICTYPE.releaseNever)
  }
  private onSheetLoaded() {
    this.sheetLoaded = true
  }
  private onSheetsLoaded() {
    app.ticker.removeFrameCallback(this.sheetTick, this)
    if (this.isOnMap) void app.scene.growFont('whole')
  }
  /** On each map, in case that something did not come before. */
  private onMapArrived() {
    this.isOnMap = true
    app.ticker.addFrameCallback(this.sheetTick, this)
  }
}
