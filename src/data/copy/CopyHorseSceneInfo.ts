import { gameData } from '../../core/app'
import { CopyBaseSceneInfo } from './CopyBaseSceneInfo'

interface HorseStage {
  /** Remaining supplies. */
  rest: number
  /** The stage of the route, 1 to 5. */
  index: number
  /** Thieves killed in this stage. */
  kill: number
  /** Thieves to kill in this stage. */
  total: number
}

/** The mount dungeon, in which players escort supplies past thieves. */
export class CopyHorseSceneInfo extends CopyBaseSceneInfo implements HorseStage {
  rest = 0
  index = 0
  kill = 0
  total = 0

  applyUpdate({ rest, index, kill, total }: HorseStage) {
    Object.assign(this, { rest, index, kill, total })
    this.announce(gameData.eventTypes.copy_horse_info)
  }
}
