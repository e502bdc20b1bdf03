import { PANELTABTYPE } from '../../data/types/PanelTabType'
import type { UITabButtonII } from '../display/UITabButtonII'
import type { Layout } from '../layout/layout'
import type { BaseModule } from './BaseModule'
import { NxBaseTabPanel } from './NxBaseTabPanel'
import { TabGroup, type TabLook, type TabOwner, type TabPageClass } from './TabGroup'

const look: TabLook = {
  direction: 'horizontal',
  area: { x: 113, y: 593, width: 930, height: 60 },
  spacing: 8,
  buttonStyle: 'plain',
  line: { x: 600, y: 598 },
}

/** A page with its own row of tabs at the top. The tabs are created when the page is first shown. */
export abstract class NxBaseGroupTabPanel<M extends BaseModule = BaseModule, L extends Layout = Layout>
  extends NxBaseTabPanel<M, L>
  implements TabOwner<M>
{
  protected tabs: TabGroup<M> | undefined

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

  private build() {
    if (this.tabs) return this.tabs
    this.tabs = this.keep(new TabGroup(this, this, look))
    this.tabs.start()
    this.tabs.selectFirst()
    return this.tabs
  }

  override show() {
    super.show()
    if (this.tabs) this.tabs.page?.show()
    else this.build()
  }
  /** Hides the selected page as well, so that it stops what it does only while it is visible. */
  override hide() {
    super.hide()
    this.tabs?.page?.hide()
  }

  setSelected(button: UITabButtonII | undefined) {
    if (button) this.build().select(button)
  }
  /** Does nothing if the page does not have the tab. */
  setIndexById(tabId: number) {
    this.setSelected(this.build().findButton(tabId))
  }
  getCurrentTabPanel() {
    return this.tabs?.page
  }

  // Part of the agreed interface, not called yet

  setTabIndex(index: number) {
    this.setSelected(this.build().buttons[index])
  }
  removeListeners() {
    this.tabs?.removeListeners()
  }
}
