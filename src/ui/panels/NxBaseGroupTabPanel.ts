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

/** A page with tabs of its own in a row at its top. They are built when the page first shows. */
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
  /** The level that a tab asks for; windows add their own conditions to it. */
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
    this.build()
  }

  setSelected(button: UITabButtonII | undefined) {
    if (button) this.build().select(button)
  }
  /** Nothing for a tab that the page does not have. */
  setIndexById(tabId: number) {
    this.setSelected(this.build().findButton(tabId))
  }
  getCurrentTabPanel() {
    return this.tabs?.page
  }

  // Agreed on, not used yet

  setTabIndex(index: number) {
    this.setSelected(this.build().buttons[index])
  }
  removeListeners() {
    this.tabs?.removeListeners()
  }
}
