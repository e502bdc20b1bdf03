import { BuyNumberPanel } from '../ui/dialogs/BuyNumberPanel'
import { TaskAwardView } from '../ui/dialogs/TaskAwardView'
import type { PanelInfo } from '../ui/panels/PanelManager'
import { ReliveCommonPanel } from './dialogs/ReliveCommonPanel'
import { ReliveHBossPanel } from './dialogs/ReliveHBossPanel'
import { CityKingPanel } from './head/CityKingPanel'
import { LookPlayerPanel } from './head/LookPlayerPanel'
import { BuffShowPanel } from './prompts/BuffShowPanel'
import { FlyShoesTipsPanel } from './tasks/FlyShoesTipsPanel'
import { SceneTaskAdtRewardPanel } from './tasks/SceneTaskAdtRewardPanel'
import { TaskDianJinView } from './tasks/TaskDianJinView'

/** What the main screen and the widgets below it have to open by key; each feature window lists its own. */
export const hudPopups: PanelInfo[] = [
  { panelKey: 'BuyNumberPanel', panelClass: BuyNumberPanel },
  { panelKey: 'TaskAwardView', panelClass: TaskAwardView },
  { panelKey: 'CityKingPanel', panelClass: CityKingPanel },
  { panelKey: 'LookPlayerPanel', panelClass: LookPlayerPanel },
  { panelKey: 'BuffShowPanel', panelClass: BuffShowPanel },
  { panelKey: 'FlyShoesTipsPanel', panelClass: FlyShoesTipsPanel },
  { panelKey: 'SceneTaskAdtRewardPanel', panelClass: SceneTaskAdtRewardPanel },
  { panelKey: 'TaskDianJinView', panelClass: TaskDianJinView },
  { panelKey: 'ReliveCommonPanel', panelClass: ReliveCommonPanel },
  { panelKey: 'ReliveHBossPanel', panelClass: ReliveHBossPanel },
]
