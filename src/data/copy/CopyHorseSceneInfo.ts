import { gameData } from '../../core/app'
import { CopyBaseSceneInfo } from './CopyBaseSceneInfo'

interface HorseStage {
  /** Supplies left. */
  rest: number
  /** The stage of the way, from 1 to 5. */
  index: number
  /** Thieves killed, and those to be killed in this stage. */
  kill: number
  total: number
}

/** The mount dungeon: supplies are led past thieves. */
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
