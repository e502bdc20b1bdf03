import { ManArenaBuyPanel } from './arena/ManArenaBuyPanel'
import { ManArenaMatchPanel } from './arena/ManArenaMatchPanel'
import { ManArenaPanel } from './arena/ManArenaPanel'
import { War2v2AgreePanel } from './pairs/War2v2AgreePanel'
import { War2v2InvitePanel } from './pairs/War2v2InvitePanel'
import { WarComplatePanel } from './WarComplatePanel'
import { WarJianGeRankPanel } from './WarJianGeRankPanel'
import { WarSportsResultPanel } from './WarSportsResultPanel'

export const warPopups = [
  { panelKey: 'WarComplatePanel', panelClass: WarComplatePanel },
  { panelKey: 'WarSportsResultPanel', panelClass: WarSportsResultPanel },
  { panelKey: 'WarJianGeRankPanel', panelClass: WarJianGeRankPanel },
  { panelKey: 'War2v2InvitePanel', panelClass: War2v2InvitePanel },
  { panelKey: 'War2v2AgreePanel', panelClass: War2v2AgreePanel },
  { panelKey: 'ManArenaPanel', panelClass: ManArenaPanel },
  { panelKey: 'ManArenaBuyPanel', panelClass: ManArenaBuyPanel },
  { panelKey: 'ManArenaMatchPanel', panelClass: ManArenaMatchPanel },
] as const
