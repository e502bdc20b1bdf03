import { PANELTABTYPE } from '../../../data/types/PanelTabType'
import { NxBaseGroupTabPanel } from '../../../ui/panels/NxBaseGroupTabPanel'
import type { ClubModule } from '../ClubModule'
import { ClubZhengbaPanel } from './ClubZhengbaPanel'
import { contestDots } from './contestDots'

/** The activities of the guild. */
export class ClubActivityPanel extends NxBaseGroupTabPanel<ClubModule> {
  getTabPanelClassList = () => [ClubZhengbaPanel]
  getTabPanelIds = () => [PANELTABTYPE.clubZhengba]
  getTabNames = () => ['帮派争霸']
  override getPaoPaoEventList = () => [contestDots]
}
