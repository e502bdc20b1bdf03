import { gameData } from '../../core/app'
import { OneRequest } from '../../core/OneRequest'
import { CopyBaseSceneInfo } from './CopyBaseSceneInfo'

/** The experience dungeon, in which players can buy inspirations to become stronger. */
export class CopyExpSceneInfo extends CopyBaseSceneInfo {
  /** Inspirations bought with copper. */
  guWuCoinNum = 0
  /** Inspirations bought with ingots. */
  guWuYBNum = 0
  totalExp = 0
  readonly inspireRequest = new OneRequest()

  updateNum(guWuCoinNum: number, guWuYBNum: number) {
    this.inspireRequest.answered()
    Object.assign(this, { guWuCoinNum, guWuYBNum })
    this.announce(gameData.eventTypes.copy_exp_guwu_num)
  }
  updateExp(totalExp: number) {
    this.totalExp = totalExp
    this.announce(gameData.eventTypes.copy_exp_total_num)
  }
}
