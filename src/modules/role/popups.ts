import type { PanelInfo } from '../../ui/panels/PanelManager'
import { RenameView } from './RenameView'
import { RolePetRecommendedTips } from './RolePetRecommendedTips'
import { RolePetTipsPanel } from './RolePetTipsPanel'
import { TouXianPanel } from './TouXianPanel'
import { WorldLevelPanel } from './WorldLevelPanel'

export const rolePopups = [
  { panelKey: 'RenameView', panelClass: RenameView },
  { panelKey: 'TouXianPanel', panelClass: TouXianPanel },
  { panelKey: 'WorldLevelPanel', panelClass: WorldLevelPanel },
  { panelKey: 'RolePetTipsPanel', panelClass: RolePetTipsPanel },
  { panelKey: 'RolePetRecommendedTips', panelClass: RolePetRecommendedTips },
] as const satisfies readonly PanelInfo[]
