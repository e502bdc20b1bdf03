import { BuyNumberPanel } from '../ui/dialogs/BuyNumberPanel'
import { TaskAwardView } from '../ui/dialogs/TaskAwardView'
import type { PanelInfo } from '../ui/panels/PanelManager'
import { ReliveCommonPanel } from './dialogs/ReliveCommonPanel'
import { ReliveHBossPanel } from './dialogs/ReliveHBossPanel'
import { SceneBossExpellPanel } from './follow/bosses/SceneBossExpellPanel'
import { SceneBossRemindPanel } from './follow/bosses/SceneBossRemindPanel'
import { DialoguePanel } from './guides/DialoguePanel'
import { GuideFunOpenPanel } from './guides/GuideFunOpenPanel'
import { OpenFunctionPanel } from './guides/OpenFunctionPanel'
import { CityKingPanel } from './head/CityKingPanel'
import { LookPlayerPanel } from './head/LookPlayerPanel'
import { CountDownNumberPanel } from './notices/CountDownNumberPanel'
import { MatchingPanel } from './notices/MatchingPanel'
import { XianWeiUpLevelPanel } from './notices/XianWeiUpLevelPanel'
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
  { panelKey: 'SceneBossExpellPanel', panelClass: SceneBossExpellPanel },
  { panelKey: 'SceneBossRemindPanel', panelClass: SceneBossRemindPanel },
  { panelKey: 'GuideFunOpenPanel', panelClass: GuideFunOpenPanel },
  { panelKey: 'OpenFunctionPanel', panelClass: OpenFunctionPanel },
  { panelKey: 'DialoguePanel', panelClass: DialoguePanel },
  { panelKey: 'MatchingPanel', panelClass: MatchingPanel },
  { panelKey: 'CountDownNumberPanel', panelClass: CountDownNumberPanel },
  { panelKey: 'XianWeiUpLevelPanel', panelClass: XianWeiUpLevelPanel },
]
