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

/** Loads the sheets that the first windows and the scene will need, one after the other, and keeps them: a bag opens filled. */
export class SheetPreloader {
  private sheetList: string[] = []
  private tickCount = 0
  private sheetLoaded = true

  /** When a role has entered the game. */
  startPreload() {
    const { loadManager, resourcePaths } = app
    const items = [...gameData.templates.itemTemplateList.records.values()]
    const itemSheets = new Set(items.map(({ iconSheet }) => iconSheet))
    for (const ground of grounds) {
      loadManager.loadImage(resourcePaths.getOutpicSource(ground), undefined, this, COMMONSTATICTYPE.releaseNever)
    }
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
    if (!path) return app.ticker.removeFrameCallback(this.sheetTick, this)
    this.tickCount = PAUSE
    this.sheetLoaded = false
    app.loadManager.loadPlist(path, this.onSheetLoaded, this, COMMONSTATICTYPE.releaseNever)
  }
  private onSheetLoaded() {
    this.sheetLoaded = true
  }
}
