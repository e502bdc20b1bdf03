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

/** Milliseconds after which a page shows without its ground. Meanwhile there are the window and its other tabs. */
const LONGEST_WAIT = 3000

/** Low tabs can also be hit this far above and below them. */
const BESIDE = 11

interface TabPage extends NxNode {
  readonly tabId: number
  show(): void
  hide(): void
  /** Only pages with tabs of their own have it. */
  setIndexById?(tabId: number): void
}
export type TabPageClass<M extends BaseModule> = new (place: TabPlace<M>) => TabPage

/** A window with tabs, or a page with some of its own. The lists have one entry a tab, in the same order. */
export interface TabOwner<M extends BaseModule> extends NxNode {
  readonly module: M
  getTabPanelClassList(): readonly TabPageClass<M>[]
  getTabPanelIds(): readonly number[]
  getTabNames(): readonly string[]
  /** The kinds of red dots that each tab counts; by default those that `POPUPTYPE` knows for it. */
  getPaoPaoEventList?(): readonly (readonly number[])[]
  /** Whether the tab's button shows, once it does for good. By default all do. */
  checkBtnVisible?(tabId: number): boolean
  /** Whether the player may open the tab, telling him if not. */
  btnCheck(tabId: number): boolean
  /** After the red dots have changed. */
  paopaoHandler?(): void
  /** Every selection goes through here, on its way to `select`. */
  setSelected(button: UITabButtonII): void
}

export interface TabLook {
  direction: ScrollDirection
  area: Rect
  spacing: number
  buttonStyle: TabButtonStyle
  /** The middle of the line on which the tabs stand. */
  line?: Point
}

/** Tab buttons and the pages behind them, of which one shows. A page is made when its tab is first selected. */
export class TabGroup<M extends BaseModule> {
  /** The selected one. */
  page: TabPage | undefined
  readonly buttons: readonly UITabButtonII[]
  private readonly list = new NxListView<UITabButtonII>()
  private readonly kinds: readonly (readonly number[] | undefined)[]
  private readonly pages: TabPage[] = []
  private readonly shown: UITabButtonII[] = []
  private selected: UITabButtonII | undefined

  constructor(
    private readonly owner: TabOwner<M>,
    /** Where the pages go. */
    private readonly container: NxNode,
    { direction, area, spacing, buttonStyle, line }: TabLook,
  ) {
    const ids = owner.getTabPanelIds()
    const names = owner.getTabNames()
    this.kinds = owner.getPaoPaoEventList?.() ?? ids.map((tabId) => POPUPTYPE.getEntriesByType(tabId))
    if (new Set([ids, names, owner.getTabPanelClassList(), this.kinds].map(({ length }) => length)).size > 1) {
      reportFault(owner.constructor.name, new Error('The lists of its tabs are not equally long'))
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
    if (direction === 'horizontal') this.list.setClip({ x: 0, y: -BESIDE, width, height: height + 2 * BESIDE })
    this.list.setPosition(area.x, area.y)
    this.list.setItemSpacing(spacing)
    owner.addChild(this.list, 1)
  }

  /** Shows the buttons, none of which is selected yet. */
  start() {
    this.showButtons()
    this.paopaoUpdate()
    app.eventBus.addEventListener(gameData.eventTypes.pop_update, this.paopaoUpdate, this)
    gameData.selfPlayerInfo.addEventListener(gameData.eventTypes.playerInfo_levelUpdate, this.showButtons, this)
  }
  /** Those for which a higher level is needed come later. */
  private showButtons() {
    for (const button of this.buttons) {
      if (this.shown.includes(button) || this.owner.checkBtnVisible?.(button.tabId) === false) continue
      this.shown.push(button)
      this.list.pushItem(button)
    }
    for (const buttons of [this.shown, this.list.getItems()]) buttons.sort((a, b) => a.index - b.index)
  }
  /** The first one with something new behind it, or else the first, unless somebody has asked for another. */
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
    // A page may find out that the whole window has to close.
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

  /** Counts anew for the tabs that the event's kind concerns; without one for all. */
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

/** On which tabs in a row stand. */
export function newTabLine({ x, y }: Point) {
  const line = app.uiFactory.newBoard('boardNew/ui_board23.png', 982, 28)
  line.setCapInsets({ x: 100, y: 2, width: 1, height: 1 })
  line.setPosition(x, y)
  return line
}
