import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { Ties } from '../../core/Ties'
import type { IconBaseItemInfo } from '../../data/icons/IconBaseItemInfo'
import { COPYTYPE } from '../../data/types/CopyType'
import { GUIDECLICKTYPE } from '../../data/types/GuideClickType'
import { ICONTYPE } from '../../data/types/IconType'
import { MAPTYPE } from '../../data/types/MapType'
import type { MainMenu2 } from '../MainMenu2'
import { MainView } from '../MainView'
import type { BaseIconView } from './BaseIconView'
import { CopyBaseIconController } from './buttons/CopyBaseIconController'
import { MenuLine } from './buttons/MenuLine'
import { QuickSceneIconController } from './buttons/QuickSceneIconController'
import { SceneIconTriggerPanel } from './buttons/SceneIconTriggerPanel'
import { GuideIconFlight } from './GuideIconFlight'
import { IconController } from './IconController'
import { type FoldOptions, IconFolds } from './IconFolds'
import { IconTouches } from './IconTouches'
import { type LocalIcon, type LocalIcons, localIcons } from './localIcons'

/** From a function icon's middle to the upper left corner of its unfolded buttons. */
const TRIGGERS_AT = { x: -80, y: -40 }

/** Icons that are hidden in a fight between two players. */
const NOT_IN_PERSONAL_FIGHT = [
  ICONTYPE.buffBtn,
  ICONTYPE.stateBtn,
  ICONTYPE.vipBtn,
  ICONTYPE.menuBottomBtn,
  ICONTYPE.menuUpBtn,
  ICONTYPE.smallMapBtn,
  ICONTYPE.bag,
  ICONTYPE.ybInvestBtn,
] as const

/** The modes that a player can choose himself. */
const CHOSEN_PK_MODES = [0, 1, 2, 3]

/** Owns all icons over the map: shows those that belong there, and passes news on to them. */
export class LocalIconController {
  /** False while the whole main screen is hidden. Icons stay hidden then. */
  isShowAll = true
  readonly iconController = new IconController(this)
  readonly copyBaseIconController = new CopyBaseIconController(this)
  readonly folds = new IconFolds(this)
  /** One above each row on the right. */
  readonly lineList = [0, 1, 2, 3].map((index) => new MenuLine(this, index))
  private readonly quickSceneIconController = new QuickSceneIconController(this)
  readonly guideIconFlight = new GuideIconFlight(this)
  private readonly localIconList = new Map<number, LocalIcon>()
  /** The unfolded buttons of a function icon. */
  private triggerBtnPanel: SceneIconTriggerPanel | undefined
  /** The icons that show the red dots of a kind. Rebuilt on the next use after icons were added or removed. */
  private iconsByDot: Map<number, LocalIcon[]> | undefined
  private readonly ties = new Ties(this)

  constructor(readonly mainMenu: MainMenu2) {
    for (const [type, make] of Object.entries(localIcons)) {
      const icon: LocalIcon = make(this)
      this.localIconList.set(Number(type), icon)
      icon.start?.()
    }
    for (const line of this.lineList) line.start()
    this.iconController.allIconUpdate()
    this.addListeners()
    app.layerManager.hudEffectContainer.touch = new IconTouches(this)
  }
  get controller() {
    return this.mainMenu.controller
  }

  private addListeners() {
    const { eventTypes, buffInfo } = gameData
    const { eventBus } = app
    this.ties.listen(eventBus, eventTypes.playerInfo_autoFightUpdate, ({ data: isOn }) =>
      this.getIcon(ICONTYPE.afkBtn)?.setAutoFight(isOn),
    )
    this.ties.listen(eventBus, eventTypes.mainmenu_updateSkillPad, this.updateSkillPadState)
    this.ties.listen(eventBus, eventTypes.common_pkModeChange, this.onPkModeChange)
    this.ties.listen(buffInfo, eventTypes.buff_listUpdate, this.buffIconUpdate)
    this.ties.listen(eventBus, eventTypes.pop_update, this.updateRedDots)
    this.ties.listen(eventBus, eventTypes.playerInfo_selfInfoUpdate, this.onSelfInfoUpdate)
    this.ties.listen(eventBus, eventTypes.common_resetGame, () => this.guideIconFlight.cancel())
    // Other activities may be on offer on another day.
    this.ties.listen(eventBus, eventTypes.global_dayUpdate, this.hideTriggerUI)
    this.ties.listen(eventBus, eventTypes.global_panelDisposed, ({ data: panel }) => {
      if (panel === this.triggerBtnPanel) this.triggerBtnPanel = undefined
    })
    this.ties.listen(eventBus, eventTypes.guide_icon_move, ({ data }) => this.guideIconFlight.start(...data))
    this.ties.listen(eventBus, eventTypes.guide_click_btn, ({ data: button }) => {
      if (button === GUIDECLICKTYPE.CLICK_OPEN_LEFT_ICON) this.folds.foldAll(false, { always: true, force: true })
    })
    this.ties.listen(eventBus, eventTypes.pop_allCopyIcon, () => {
      if (this.mainMenu.viewType === MainView.dungeon) this.folds.foldAll(true, { always: true })
    })
  }

  // All icons

  /** In the order in which a tap looks for them. */
  *allIcons(): Generator<LocalIcon> {
    yield* this.iconController.autoIconList.values()
    yield* this.localIconList.values()
    yield* this.copyBaseIconController.copyIconList.values()
    yield* this.quickSceneIconController.popBtnList
  }
  showAllIcon() {
    this.isShowAll = true
    for (const icon of this.allIcons()) icon.show()
    for (const line of this.lineList) line.show()
    this.hideTriggerUI()
  }
  hideAllIcon() {
    this.isShowAll = false
    for (const icon of this.allIcons()) icon.hide()
    for (const line of this.lineList) line.hide()
    this.hideTriggerUI()
  }

  /** Call this when the main screen has changed its view. */
  resetIcon(oldViewType: MainView) {
    if (oldViewType !== MainView.dungeon) return
    this.iconController.setFolded(false, ICONTYPE.shrinkType0, ICONTYPE.topGroupFoldType)
    this.getIcon(ICONTYPE.menuUpBtn)?.setFolded(false, ICONTYPE.topGroupFoldType)
  }
  enterMapHandler() {
    this.updateAllIcon(true, { always: true })
  }
  /** Shows the icons that belong to this map, with their rows folded or not. */
  updateAllIcon(isFolded: boolean, options?: FoldOptions) {
    const { viewType } = this.mainMenu
    if (viewType !== MainView.dungeon) this.copyBaseIconController.removeAllIcon()
    if (viewType === MainView.none || viewType === MainView.arena) return
    this.showAllIcon()
    if (viewType === MainView.dungeon) this.copyBaseIconController.createIcon()
    if (viewType === MainView.personalFight) this.hideSomeIconInPVP()
    this.folds.foldAll(isFolded, options)
  }
  private hideSomeIconInPVP() {
    this.iconController.hideAllIcon()
    for (const type of NOT_IN_PERSONAL_FIGHT) this.getIcon(type)?.hide()
  }

  // Single icons

  /** Returns a fixed control. */
  getIcon<T extends keyof LocalIcons>(type: T) {
    return this.localIconList.get(type) as LocalIcons[T] | undefined
  }
  /** Returns a function icon, a fixed control or an icon of the dungeon. */
  getIconViewByType(type: number): LocalIcon | undefined {
    const lists = [this.iconController.autoIconList, this.localIconList, this.copyBaseIconController.copyIconList]
    return lists.find((list) => list.has(type))?.get(type)
  }

  // Fold buttons. Without an argument they toggle

  toggleFold(isFolded = !this.folds.isFolded) {
    this.folds.foldAll(isFolded)
  }
  toggleTopFold(isFolded = !this.folds.isTopFolded) {
    this.folds.setTopFold(isFolded)
  }

  // The buttons that a function icon unfolds

  /** Opens the buttons of an icon, or closes them if they are open. */
  initTriggerUI(info: IconBaseItemInfo, dots: readonly (number | undefined)[], shown: readonly boolean[]) {
    if (this.triggerBtnPanel) return this.hideTriggerUI()
    if (!info.iconTemplate?.dispatcherIdList.length || !shown.includes(true)) return
    const panel = new SceneIconTriggerPanel(info, dots, shown)
    const { x = 0, y = 0 } = this.iconController.autoIconList.get(info.type) ?? {}
    panel.setPosition(x + TRIGGERS_AT.x, y + TRIGGERS_AT.y)
    app.layerManager.addPanel(panel, { center: false })
    this.triggerBtnPanel = panel
  }
  hideTriggerUI() {
    this.triggerBtnPanel?.dispose()
    this.triggerBtnPanel = undefined
  }
  /** Closes the unfolded buttons when another icon is pressed. Their own icon closes them with its tap. */
  onIconPressed(icon: BaseIconView) {
    const type = this.triggerBtnPanel?.info.type
    if (type === undefined || this.iconController.autoIconList.get(type) !== icon) this.hideTriggerUI()
  }
  /** Called when the row of icons with this shrink type folds or unfolds. */
  foldTriggerPanel(shrinkType: number) {
    if (this.triggerBtnPanel?.info.iconTemplate?.shrinkType === shrinkType) this.hideTriggerUI()
  }
  /** Called when the red dots of an icon's buttons have changed. */
  triggerPopUpdate(dots: readonly (number | undefined)[], type: number) {
    if (this.triggerBtnPanel?.info.type === type) this.triggerBtnPanel.updateRedDots(dots)
  }

  // News for the icons

  private updateRedDots({ data: kind }: EventOf<'pop_update'>) {
    this.iconsByDot ??= this.findListeners()
    for (const icon of this.iconsByDot.get(kind) ?? []) icon.updatePaoPaoNum(kind)
  }
  private findListeners() {
    const iconsByDot = new Map<number, LocalIcon[]>()
    for (const icon of this.allIcons()) {
      for (const kind of icon.watchedPopTypes ?? []) {
        const others = iconsByDot.get(kind)
        if (others) others.push(icon)
        else iconsByDot.set(kind, [icon])
      }
    }
    return iconsByDot
  }
  /** Call this when function icons were added or removed. */
  onIconsChanged() {
    this.iconsByDot = undefined
  }

  /** After a change of the role no events come for counts that are 0, so all icons have to update. */
  private onSelfInfoUpdate() {
    for (const icon of this.allIcons()) icon.updatePaoPaoNum()
    this.showPkMode()
  }

  private onPkModeChange() {
    if (CHOSEN_PK_MODES.includes(gameData.pkMode)) this.folds.foldAll(true, { always: true })
    this.showPkMode()
  }
  private showPkMode() {
    this.getIcon(ICONTYPE.stateBtn)?.loadImage(`sceneIconNew/ui_pkBtn${gameData.pkMode}.png`)
  }
  private buffIconUpdate({ data: count }: EventOf<'buff_listUpdate'>) {
    const icon = this.getIcon(ICONTYPE.buffBtn)
    icon?.setVisible(count > 0)
    icon?.setBuffPop(count)
  }
  /** Called after each map arrival. */
  private updateSkillPadState() {
    const { copyInfo, currentMapId } = gameData
    if (copyInfo.copyId > 0 && !COPYTYPE.canShowSkillPad(copyInfo.copyId)) this.getIcon(ICONTYPE.skillPad)?.hide()
    if (currentMapId < 0) return
    const canFight = MAPTYPE.canAutoAfk(currentMapId) && COPYTYPE.canAutoAfk(copyInfo.copyId)
    this.getIcon(ICONTYPE.afkBtn)?.setVisible(canFight)
  }

  dispose() {
    this.ties.cut()
    app.layerManager.hudEffectContainer.touch = undefined
    this.hideTriggerUI()
    this.guideIconFlight.cancel()
    this.folds.dispose()
    this.iconController.dispose()
    this.copyBaseIconController.dispose()
    this.quickSceneIconController.dispose()
    for (const icon of [...this.localIconList.values(), ...this.lineList]) icon.dispose()
    this.localIconList.clear()
  }
}
