import { gameData } from '../../core/app'
import { CopyBaseSceneInfo } from './CopyBaseSceneInfo'

interface Kills {
  monsterId: number
  count: number
}

/** The refining dungeon, in which spirits have to be killed in a given order of colors. */
export class CopyBaptSceneInfo extends CopyBaseSceneInfo {
  /** Colors, 1 to 4. */
  seqLst: readonly number[] = []
  dropNum = 0
  private monsterLst: readonly Kills[] = []

  updateSeq(colors: readonly number[]) {
    this.seqLst = colors
    this.announce(gameData.eventTypes.copy_bapt_seq)
  }
  updateDrop(drops: number) {
    this.dropNum = drops
    this.announce(gameData.eventTypes.copy_bapt_drop)
  }
  updateMonsterCount(kills: readonly Kills[]) {
    this.monsterLst = kills
    this.announce(gameData.eventTypes.copy_bapt_monster)
  }
  getMonsterInfoByID(monsterId: number) {
    return this.monsterLst.find((kills) => kills.monsterId === monsterId)
  }
}
