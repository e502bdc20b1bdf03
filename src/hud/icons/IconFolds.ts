import { app, gameData } from '../../core/app'
import { ICONTYPE } from '../../data/types/IconType'
import { MainView } from '../MainView'
import type { LocalIconController } from './LocalIconController'

/** Seconds until open rows fold by themselves. */
const OPEN_FOR = 10
/** Width of an icon on the line above its row. */
const LINE_STEP = 76
const LINE_GROUPS = [ICONTYPE.bottomGroup1, ICONTYPE.bottomGroup2, ICONTYPE.bottomGroup3, ICONTYPE.bottomGroup4]

export interface FoldOptions {
  /** Run even if nothing changes. */
  always?: boolean
  /** Without sliding. */
  force?: boolean
}

/**
 * Folds and unfolds the rows of icons. Open rows cover the skills, and in dungeons the exit, so these controls are
 * hidden meanwhile.
 */
export class IconFolds {
  /** Whether the rows on the right are folded; in dungeons, all rows. `undefined` before the first map. */
  isFolded: boolean | undefined
  /** Whether the rows at the top are folded. */
  isTopFolded: boolean | undefined
  private isOtherFolded: boolean | undefined
  private isSettledFolded = false
  private framesLeft = 0

  constructor(private readonly owner: LocalIconController) {}

  private get isDungeon() {
    return this.owner.mainMenu.viewType === MainView.dungeon
  }
  /** Whether the dungeon's own icons are shown. They take the place of the function icons. */
  get isShowCopyIcon() {
    return this.isDungeon && !!this.isFolded
  }
  /** Whether icons cover the controls at the top of the screen. */
  get isTopOpen() {
    return this.isTopFolded === false && !this.isShowCopyIcon
  }

  foldAll(isFolded: boolean, options: FoldOptions = {}) {
    this.setBottomFold(isFolded, options)
    this.foldOtherIcon(!isFolded, options.force)
    this.foldSettledIcon(!isFolded)
  }

  setBottomFold(isFolded: boolean, options: FoldOptions = {}) {
    if (!options.always && isFolded === this.isFolded) return
    this.isFolded = isFolded
    const { owner } = this
    const { force } = options
    owner.getIcon(ICONTYPE.menuBottomBtn)?.setScale(isFolded, force)
    owner.iconController.setFolded(isFolded, ICONTYPE.shrinkType2, ICONTYPE.bottomGroupFoldType, force)
    for (const [i, line] of owner.lineList.entries()) {
      line.setLineWidth(LINE_STEP * owner.iconController.countRow(LINE_GROUPS[i] ?? 0))
      line.setFolded(isFolded, ICONTYPE.bottomGroupFoldType, force)
    }
    if (this.isDungeon) this.foldTopWithBottom(isFolded, force)
    else this.setTopFold(isFolded, options)
    app.eventBus.announce(gameData.eventTypes.mainmenu_rowsFold)
  }
  /** Folds the top rows too, because dungeons have one button for all rows. */
  private foldTopWithBottom(isFolded: boolean, force?: boolean) {
    const { topGroupFoldType, shrinkType0, shrinkType1, menuUpBtn } = ICONTYPE
    const { iconController } = this.owner
    const button = this.owner.getIcon(menuUpBtn)
    button?.setFolded(isFolded, topGroupFoldType)
    button?.setScale(isFolded)
    for (const type of [shrinkType1, shrinkType0]) iconController.setFolded(isFolded, type, topGroupFoldType, force)
    // In dungeons, `isFolded` alone decides whether these rows are hidden.
    this.isTopFolded = false
    if (!isFolded) this.beginAutoFold()
  }

  setTopFold(isFolded: boolean, { always, force }: FoldOptions = {}) {
    if (!always && isFolded === this.isTopFolded) return
    this.isTopFolded = isFolded
    this.owner.getIcon(ICONTYPE.menuUpBtn)?.setScale(isFolded)
    // These rows slide sideways, like those at the bottom.
    this.owner.iconController.setFolded(isFolded, ICONTYPE.shrinkType1, ICONTYPE.bottomGroupFoldType, force)
    if (!isFolded) this.beginAutoFold()
    app.eventBus.announce(gameData.eventTypes.mainmenu_rowsFold)
  }

  /** Folds skills and auto-fight. */
  private foldOtherIcon(isFolded: boolean, force?: boolean) {
    if (isFolded === this.isOtherFolded) return
    this.isOtherFolded = isFolded
    this.owner.getIcon(ICONTYPE.afkBtn)?.setFolded(isFolded, ICONTYPE.bottomGroupFoldType, force)
    this.owner.getIcon(ICONTYPE.skillPad)?.setFolded(isFolded, ICONTYPE.bottomGroupFoldType, force)
  }
  /** Folds the dungeon's own icons. */
  private foldSettledIcon(isFolded: boolean) {
    if (!this.isDungeon || isFolded === this.isSettledFolded) return
    this.isSettledFolded = isFolded
    this.owner.getIcon(ICONTYPE.smallMapBtn)?.setFolded(false, ICONTYPE.topGroupFoldType)
    this.owner.copyBaseIconController.setFolded(isFolded, ICONTYPE.topGroupFoldType)
  }

  // By itself

  private beginAutoFold() {
    this.framesLeft = OPEN_FOR * app.ticker.framesPerSecond
    app.ticker.addFrameCallback(this.foldIconTick, this)
  }
  private foldIconTick(_seconds: number, frames: number) {
    this.framesLeft -= frames
    if (this.framesLeft > 0) return
    this.cancelAutoFold()
    // Perhaps only the rows at the top are open.
    this.foldAll(true, { always: true })
  }
  /** Call this when the player uses an open row. */
  cancelAutoFold() {
    app.ticker.removeFrameCallback(this.foldIconTick, this)
  }

  dispose() {
    this.cancelAutoFold()
  }
}
