import { gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import { PANELTABTYPE } from '../../data/types/PanelTabType'
import { NxBaseGroupTabPanel } from '../../ui/panels/NxBaseGroupTabPanel'
import type { TabPageClass } from '../../ui/panels/TabGroup'
import type { CopyModule } from './CopyModule'
import { CopyExpView } from './exp/CopyExpView'
import { CopyBaptTabPanel } from './solo/CopyBaptTabPanel'
import { CopyHorseView } from './solo/CopyHorseView'
import { CopyShiLianBossPanel } from './team/CopyShiLianBossPanel'
import { CopyYWMSPanel } from './team/CopyYWMSPanel'
import { CopyLongWenTabPanel } from './tower/CopyLongWenTabPanel'

interface DungeonPage {
  id: number
  name: string
  page: TabPageClass<CopyModule>
}

const single: readonly DungeonPage[] = [
  { id: PANELTABTYPE.copyLongWen, name: '万象塔', page: CopyLongWenTabPanel },
  { id: PANELTABTYPE.copyExp, name: '经验', page: CopyExpView },
  { id: PANELTABTYPE.copyHorse, name: '坐骑', page: CopyHorseView },
  // This dungeon has no tab id, so its own id is used.
  { id: COPYTYPE.COPY_BAPT, name: '试剑谷', page: CopyBaptTabPanel },
]
const multi: readonly DungeonPage[] = [
  { id: PANELTABTYPE.copyShiLian, name: '试炼', page: CopyShiLianBossPanel },
  { id: PANELTABTYPE.copyJueXue, name: '绝学', page: CopyYWMSPanel },
]

/** The dungeons for one player or for teams, one per tab. */
export class CopyGroupPanel extends NxBaseGroupTabPanel<CopyModule> {
  private readonly pages = this.tabId === PANELTABTYPE.copyMultiGroup ? multi : single

  getTabPanelClassList = () => this.pages.map(({ page }) => page)
  getTabPanelIds = () => this.pages.map(({ id }) => id)
  getTabNames = () => this.pages.map(({ name }) => name)
  override checkBtnVisible = (tabId: number) =>
    PANELTABTYPE.canOpenPanelByID(tabId) &&
    gameData.selfPlayerInfo.level >= (COPYTYPE.getCopyTemplate(tabId)?.minLevel ?? 0)
}
