import { gameData } from '../../core/app'
import { COPYTYPE } from '../../data/types/CopyType'
import type { Point } from '../../platform/engine/EngineNode'
import type { BasePanel } from '../../ui/panels/BasePanel'
import type { ScenePanelController } from '../ScenePanelController'
import { CopyCommonFollowPanel } from './CopyCommonFollowPanel'

interface FollowPanelRow {
  isHere(): boolean
  /** Without one, the tasks stay. */
  panelClass?: new (
    controller: ScenePanelController,
  ) => BasePanel
  /** Of its lower left corner. */
  place?(): Point
}

const inCopy = (copyId: number, mapIds?: readonly number[]) => () =>
  gameData.copyInfo.copyId === copyId && (!mapIds || mapIds.includes(gameData.currentMapId))
/** So far below the upper edge of the screen. */
const atEdge = (x: number, depth: number) => () => ({ x, y: gameData.screenHeight - depth })

/** What shows beside the map in dungeons, in battles and where bosses live. The first row that fits holds. */
export const followPanels: readonly FollowPanelRow[] = [
  { isHere: inCopy(COPYTYPE.COPY_LONG_WEN), panelClass: CopyCommonFollowPanel, place: atEdge(4, 208) },
  {
    isHere: () => COPYTYPE.isCommonCopy(gameData.copyInfo.copyId),
    panelClass: CopyCommonFollowPanel,
    place: atEdge(4, 208),
  },
]
