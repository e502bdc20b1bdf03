import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { Ties } from '../../core/Ties'
import { arrayRemoveItem } from '../../core/utils/lists'
import type { IconBaseItemInfo } from '../../data/icons/IconBaseItemInfo'
import { ICONTYPE } from '../../data/types/IconType'
import type { Point } from '../../platform/engine/EngineNode'
import { MainView } from '../MainView'
import { newFunctionIcon } from './functions/functionIcons'
import type { LocalIconController } from './LocalIconController'
import type { SceneBaseIconView } from './SceneBaseIconView'

/** Points between two icons of a row. Rows grow to the left. */
const STEP = 74

/** Distance of each row's first icon from the upper right corner. */
const ROWS: { [group: number]: Readonly<Point> } = {
  [ICONTYPE.topGroup1]: { x: 259, y: 40 },
  [ICONTYPE.topGroup2]: { x: 258, y: 143 },
  [ICONTYPE.topGroup3]: { x: 111, y: 245 },
  [ICONTYPE.bottomGroup1]: { x: 36, y: 348 },
  [ICONTYPE.bottomGroup2]: { x: 36, y: 450 },
  [ICONTYPE.bottomGroup3]: { x: 36, y: 553 },
  [ICONTYPE.bottomGroup4]: { x: 36, y: 656 },
  [ICONTYPE.specialGroup]: { x: 36, y: 143 },
}

/** Keeps a view for each function that the player has unlocked, in rows without gaps. */
export class IconController {
  /** By type. The owner reads this list directly. */
  readonly autoIconList = new Map<number, SceneBaseIconView>()
  /** By group, in the order of the row. */
  private readonly rows = new Map<number, SceneBaseIconView[]>(ICONTYPE.getGroupTypeList().map((group) => [group, []]))
  private readonly ties = new Ties(this)

  constructor(private readonly owner: LocalIconController) {
    const { iconInfo, eventTypes } = gameData
    this.ties.listen(iconInfo, eventTypes.sceneIconInfo_Single_Update, this.iconSingleUpdate)
    this.ties.listen(iconInfo, eventTypes.sceneIconInfo_All_Update, this.allIconUpdate)
    this.ties.listen(app.eventBus, eventTypes.playerInfo_selfInfoUpdate, this.allIconUpdate)
  }

  allIconUpdate() {
    for (const info of gameData.iconInfo.getList()) this.updateIcon(info)
    for (const group of this.rows.keys()) this.arrange(group)
  }
  private iconSingleUpdate({ data: info }: EventOf<'sceneIconInfo_Single_Update'>) {
    this.updateIcon(info)
    if (info.iconTemplate) this.arrange(info.iconTemplate.group)
  }

  private updateIcon(info: IconBaseItemInfo) {
    const view = this.autoIconList.get(info.type)
    if (!info.canShow()) this.removeIcon(info)
    else if (view) view.update(info)
    else this.addIcon(info)
  }
  private addIcon(info: IconBaseItemInfo) {
    const row = this.rowOf(info)
    if (!row) return
    const view = newFunctionIcon(info, this.owner)
    row.push(view)
    this.autoIconList.set(info.type, view)
    view.start()
    this.owner.onIconsChanged()
  }
  private removeIcon(info: IconBaseItemInfo) {
    const view = this.autoIconList.get(info.type)
    if (!view) return
    this.autoIconList.delete(info.type)
    arrayRemoveItem(this.rowOf(info) ?? [], view)
    view.dispose()
    this.owner.onIconsChanged()
  }
  private rowOf({ iconTemplate }: IconBaseItemInfo) {
    return iconTemplate && this.rows.get(iconTemplate.group)
  }
  /** Returns the kinds of notices that the icons count. */
  getShownPopTypes() {
    return [...this.autoIconList.values()].flatMap((view) => view.getPopTypeLst())
  }
  /** Returns the number of icons in a row. */
  countRow(group: number) {
    return this.rows.get(group)?.length ?? 0
  }

  /** Sorts and positions the icons of a row. */
  private arrange(group: number) {
    const row = this.rows.get(group)
    const start = ROWS[group]
    if (!row || !start) return
    row.sort((a, b) => a.getSortValue() - b.getSortValue())
    for (const [i, view] of row.entries()) {
      if (this.isHidden(view)) view.hide()
      else view.show()
      view.setPosition(gameData.screenWidth - start.x - STEP * i, gameData.screenHeight - start.y)
    }
  }
  private isHidden(view: SceneBaseIconView) {
    const { mainMenu, folds } = this.owner
    if (mainMenu.viewType === MainView.personalFight) return true
    if (mainMenu.viewType === MainView.dungeon && folds.isShowCopyIcon) return true
    switch (shrinkTypeOf(view)) {
      case ICONTYPE.shrinkType1:
        return !!folds.isTopFolded
      case ICONTYPE.shrinkType2:
        return !!folds.isFolded
      default:
        return false
    }
  }

  /** Folds all icons of a shrink type, and the buttons that one of them has unfolded. */
  setFolded(isFolded: boolean, shrinkType: number, foldType: number = ICONTYPE.getFoldType(), force = false) {
    for (const view of this.autoIconList.values()) {
      if (shrinkTypeOf(view) === shrinkType) view.setFolded(isFolded, foldType, force)
    }
    this.owner.foldTriggerPanel(shrinkType)
  }
  hideAllIcon() {
    for (const view of this.autoIconList.values()) view.hide()
  }

  dispose() {
    this.ties.cut()
    for (const view of this.autoIconList.values()) view.dispose()
    this.autoIconList.clear()
    this.rows.clear()
  }
}

const shrinkTypeOf = (view: SceneBaseIconView) => view.getInfo().iconTemplate?.shrinkType
