import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseGroupTabPanel } from '../../ui/panels/NxBaseGroupTabPanel'
import type { TabPageClass } from '../../ui/panels/TabGroup'
import type { CopyModule } from './CopyModule'

interface DungeonPage {
  id: number
  name: string
  page: TabPageClass<CopyModule>
}

const single: readonly DungeonPage[] = []
const multi: readonly DungeonPage[] = []

/** The dungeons for one player, or those for a team: a tab each. */
export class CopyGroupPanel extends NxBaseGroupTabPanel<CopyModule> {
  private readonly pages = this.tabId === PANELTABTYPE.copyMultiGroup ? multi : single

  getTabPanelClassList = () => this.pages.map(({ page }) => page)
  getTabPanelIds = () => this.pages.map(({ id }) => id)
  getTabNames = () => this.pages.map(({ name }) => name)
  override checkBtnVisible = (tabId: number) => PANELTABTYPE.canOpenPanelByID(tabId)
}
