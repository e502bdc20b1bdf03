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
] as const
