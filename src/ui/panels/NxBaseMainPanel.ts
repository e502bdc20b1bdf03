import { app } from '../../core/app'
import { print } from '../../core/log'
import { COLORTYPE } from '../../data/types/ColorType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxNode } from '../display/NxNode'
import { onQuietPress } from '../display/onPress'
import type { TabButtonStyle, UITabButtonII } from '../display/UITabButtonII'
import { spaced } from '../text/spaced'
import type { BaseModule, ModuleData } from './BaseModule'
import { BasePanel } from './BasePanel'
import { TabGroup, type TabLook, type TabOwner, type TabPageClass } from './TabGroup'

const column: TabLook = {
  direction: 'vertical',
  area: { x: 1097, y: 82, width: 70, height: 550 },
  spacing: 17,
  buttonStyle: 'side',
}
const row = (spacing: number, buttonStyle: TabButtonStyle): TabLook => ({
  direction: 'horizontal',
  area: { x: 113, y: 594, width: 1000, height: 49 },
  spacing,
  buttonStyle,
  line: { x: 599, y: 598 },
})
/** Position of the tabs: in a column on the right, or in a row at the top. */
export const TabStyle = { column: 0, row: 1, closeRow: 2, wideRow: 3, closeWideRow: 4 } as const
type TabStyle = (typeof TabStyle)[keyof typeof TabStyle]
const looks: Readonly<Record<TabStyle, TabLook>> = {
  [TabStyle.column]: column,
  [TabStyle.row]: row(8, 'plain'),
  [TabStyle.closeRow]: row(2, 'plain'),
  [TabStyle.wideRow]: row(8, 'wide'),
  [TabStyle.closeWideRow]: row(2, 'wide'),
}

/**
 * The window of a module, with a title, tabs and a page for each tab. It is built when it opens or a tab is first
 * selected, so that methods of subclasses can use their own fields.
 */
export abstract class NxBaseMainPanel<M extends BaseModule = BaseModule> extends BasePanel implements TabOwner<M> {
  override isHideBack = true
  private readonly background = this.addChild(app.uiFactory.newNxSprite())
  protected readonly titleLabel = this.addChild(app.uiFactory.newNxLabel(24))
  /** Contains the pages. Their origin is the corner of the window. */
  protected readonly container = this.addChild(new NxNode())
  protected readonly closeBtn = this.addChild(app.uiFactory.newNxButton(), 2)
  protected tabs: TabGroup<M> | undefined

  constructor(
    readonly module: M,
    protected readonly tabStyle: TabStyle = TabStyle.column,
  ) {
    super()
    this.setContentSize(1200, 720)
  }

  getTitleName() {
    return '角色'
  }
  /** A picture of the skin folder. */
  getBackgroundPath(): string {
    return this.tabStyle === TabStyle.row ? 'mainPanelBg2.png' : 'mainPanelBg.png'
  }
  abstract getTabPanelClassList(): readonly TabPageClass<M>[]
  abstract getTabPanelIds(): readonly number[]
  abstract getTabNames(): readonly string[]
  getPaoPaoEventList?(): readonly (readonly number[])[]
  checkBtnVisible?(tabId: number): boolean
  paopaoHandler?(): void
  /** Whether the player has the level for a tab. Subclasses add their own conditions. */
  btnCheck(tabId: number) {
    return PANELTABTYPE.canOpenPanelByID(tabId, true)
  }

  // Building

  override prepare() {
    this.build()?.selectFirst()
  }
  private build() {
    if (!this.tabs) this.initUI()
    return this.tabs
  }

  /** Adds the content of the window. Subclasses extend it. */
  protected initUI() {
    this.background.loadOutPic(this.getBackgroundPath())
    this.background.setPosition(600, 360)
    this.titleLabel.setColor(COLORTYPE.brown)
    this.titleLabel.setString(spaced(this.getTitleName()))
    this.titleLabel.setPosition(600, 678)
    this.closeBtn.name = 'closeBtn'
    this.closeBtn.setFrame('btnNew/ui_closeBtn.png')
    this.closeBtn.setPosition(1095, 681)
    onQuietPress(this.closeBtn, () => this.dispose())
    this.tabs = this.keep(new TabGroup(this, this.container, looks[this.tabStyle]))
    this.tabs.start()
  }

  // Tabs

  /** Called for every selection, by tap or by code. Does nothing if the window does not have the tab. */
  setSelected(button: UITabButtonII | undefined) {
    if (button) this.tabs?.select(button)
  }
  setIndexById(tabId: number) {
    const button = this.build()?.findButton(tabId)
    if (!button) print('#########按钮ID传入错误，请检查！##########')
    this.setSelected(button)
  }
  setTabIndex(index: number) {
    this.setSelected(this.build()?.buttons[index])
  }
  /** Selects a tab and, if given, a tab of its page. */
  setIndexByTwoId(first = 0, second = 0) {
    if (first <= 0) return
    this.setIndexById(first)
    if (second) this.getCurrentTabPanel()?.setIndexById?.(second)
  }
  /** Selects the tab that the window was opened with. If tabs are in groups, the second value is the group. */
  selectTabs([tab = 0, group = 0]: ModuleData) {
    if (this.build()?.findButton(group)) this.setIndexByTwoId(group, tab)
    else if (tab) this.setIndexById(tab)
  }
  getCurrentTabPanel() {
    return this.tabs?.page
  }
}
