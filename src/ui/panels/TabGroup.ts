import { app, gameData } from '../../core/app'
import type { EventOf } from '../../core/GameEvent'
import { reportFault } from '../../core/log'
import { waitingCount } from '../../data/checks/waitingCount'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { POPUPTYPE } from '../../data/types/PopUpType'
import type { Point, Rect } from '../../platform/engine/EngineNode'
import type { NxNode } from '../display/NxNode'
import { onPress } from '../display/onPress'
import { type TabButtonStyle, UITabButtonII } from '../display/UITabButtonII'
import { NxListView } from '../scroll/NxListView'
import type { ScrollDirection } from '../scroll/ScrollContainer'
import type { BaseModule } from './BaseModule'
import { showWhole } from './showWhole'
import type { TabPlace } from './TabPlace'

/**
 * Milliseconds after which a page is shown without its background. Until then, the player sees the window and its other
 * tabs.
 */
const LONGEST_WAIT = 3000

/** How far above and below them low tabs can still be hit. */
const TOUCH_MARGIN = 11

interface TabPage extends NxNode {
  readonly tabId: number
  show(): void
  hide(): void
  /** Only pages with their own tabs have this. */
  setIndexById?(tabId: number): void
}
export type TabPageClass<M extends BaseModule> = new (place: TabPlace<M>) => TabPage

/** A window or page with tabs. All lists have one entry per tab, in the same order. */
export interface TabOwner<M extends BaseModule> extends NxNode {
  readonly module: M
  getTabPanelClassList(): readonly TabPageClass<M>[]
  getTabPanelIds(): readonly number[]
  getTabNames(): readonly string[]
  /** The kinds of red dots that each tab counts. By default those in `POPUPTYPE`. */
  getPaoPaoEventList?(): readonly (readonly number[])[]
  /** Whether to show the tab's button. Once visible, it stays. By default all are visible. */
  checkBtnVisible?(tabId: number): boolean
  /** Whether the player may open the tab. Tells the player why not. */
  btnCheck(tabId: number): boolean
  /** Called after the red dots have changed. */
  paopaoHandler?(): void
  /** Called for every selection. Must pass it on to `select`. */
  setSelected(button: UITabButtonII): void
}

export interface TabLook {
  direction: ScrollDirection
  area: Rect
  spacing: number
  buttonStyle: TabButtonStyle
  /** Middle of the line below the tabs. */
  line?: Point
}

/** Tab buttons and their pages, one of which is visible. A page is created when its tab is first selected. */
export class TabGroup<M extends BaseModule> {
  /** The selected page. */
  page: TabPage | undefined
  readonly buttons: readonly UITabButtonII[]
  private readonly list = new NxListView<UITabButtonII>()
  private readonly kinds: readonly (readonly number[] | undefined)[]
  private readonly pages: TabPage[] = []
  private readonly shown: UITabButtonII[] = []
  private selected: UITabButtonII | undefined

  constructor(
    private readonly owner: TabOwner<M>,
    /** Parent of the pages. */
    private readonly container: NxNode,
    { direction, area, spacing, buttonStyle, line }: TabLook,
  ) {
    const ids = owner.getTabPanelIds()
    const names = owner.getTabNames()
    this.kinds = owner.getPaoPaoEventList?.() ?? ids.map((tabId) => POPUPTYPE.getEntriesByType(tabId))
    if (new Set([ids, names, owner.getTabPanelClassList(), this.kinds].map(({ length }) => length)).size > 1) {
      reportFault(owner.constructor.name, new Error('The lists of tabs, ids and names have different lengths'))
    }
    this.buttons = ids.map((tabId, index) => {
      const button = new UITabButtonII(buttonStyle)
      button.tabId = tabId
      button.index = index
      button.setLabel(names[index] ?? '')
      button.setAnchorPoint(0, 0)
      onPress(button, () => owner.setSelected(button), { moveLimit: true })
      return button
    })
    if (line) owner.addChild(newTabLine(line))
    this.list.initUI(direction, area)
    const { width, height } = area
    if (direction === 'horizontal')
      this.list.setClip({ x: 0, y: -TOUCH_MARGIN, width, height: height + 2 * TOUCH_MARGIN })
    this.list.setPosition(area.x, area.y)
    this.list.setItemSpacing(spacing)
    owner.addChild(this.list, 1)
  }

  /** Shows the buttons without selecting one. */
  start() {
    this.showButtons()
    this.paopaoUpdate()
    app.eventBus.addEventListener(gameData.eventTypes.pop_update, this.paopaoUpdate, this)
    gameData.selfPlayerInfo.addEventListener(gameData.eventTypes.playerInfo_levelUpdate, this.showButtons, this)
  }
  /** Adds the buttons that can be shown now. Others follow when the player reaches their level. */
  private showButtons() {
    for (const button of this.buttons) {
      if (this.shown.includes(button) || this.owner.checkBtnVisible?.(button.tabId) === false) continue
      this.shown.push(button)
      this.list.pushItem(button)
    }
    for (const buttons of [this.shown, this.list.getItems()]) buttons.sort((a, b) => a.index - b.index)
  }
  /** Selects the first tab with a red dot, or else the first one, unless a tab is selected already. */
  selectFirst() {
    if (this.selected) return
    const first = this.shown.find(({ paopaoNum }) => paopaoNum > 0) ?? this.shown[0]
    if (first) this.owner.setSelected(first)
  }

  findButton(tabId: number) {
    return this.buttons.find((button) => button.tabId === tabId)
  }

  select(button: UITabButtonII) {
    if (button === this.selected || !this.owner.btnCheck(button.tabId)) return
    this.selected?.setSelectState(false)
    this.page?.hide()
    this.selected = button
    button.setSelectState(true)
    const known = this.pages[button.index]
    const page = known ?? this.newPage(button)
    // The page may have closed the whole window.
    if (this.owner.released) return page?.dispose()
    this.page = page
    page?.show()
    if (page && !known && !page.released) showWhole(page, LONGEST_WAIT)
  }
  private newPage({ index, tabId }: UITabButtonII) {
    const PageClass = this.owner.getTabPanelClassList()[index]
    if (!PageClass) return undefined
    const page = new PageClass({ module: this.owner.module, container: this.container, tabId })
    this.pages[index] = page
    return page
  }

  /** Updates the red dots of the tabs that the event concerns, or of all tabs without an event. */
  private paopaoUpdate(event?: EventOf<'pop_update'>) {
    const kind = event?.data
    for (const button of this.buttons) {
      const kinds = this.kinds[button.index]
      if (!kinds || (kind && !kinds.includes(kind))) continue
      if (PANELTABTYPE.canOpenPanelByID(button.tabId)) button.updatePaoPaoNum(waitingCount(...kinds))
    }
    this.owner.paopaoHandler?.()
  }
  removeListeners() {
    app.eventBus.removeEventListener(gameData.eventTypes.pop_update, this.paopaoUpdate, this)
    gameData.selfPlayerInfo.removeEventListener(gameData.eventTypes.playerInfo_levelUpdate, this.showButtons, this)
  }

  dispose() {
    this.removeListeners()
    this.page = undefined
    for (const page of this.pages) page?.dispose()
    for (const button of this.buttons) button.dispose()
  }
}

/** Creates the line below a row of tabs. */
export function newTabLine({ x, y }: Point) {
  const line = app.uiFactory.newBoard('boardNew/ui_board23.png', 982, 28)
  line.setCapInsets({ x: 100, y: 2, width: 1, height: 1 })
  line.setPosition(x, y)
  return line
}
