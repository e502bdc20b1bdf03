import { gameData } from '../../core/app'
import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { COPYTYPE } from '../types/CopyType'

/** A dragon pattern that players can exchange for chips. */
export class LongWenExchangeTemplateInfo extends record({
  id: int,
  itemTemplateId: int,
  level: int,
  chipCost: int,
  /** The mission of the dragon-pattern dungeon that the player must have reached, counted from 1. */
  needIndex: int,
}) {
  /** Whether the player has reached the mission. Everybody has reached the first one. */
  get isReached() {
    const copy = COPYTYPE.getCopyTemplate(COPYTYPE.COPY_LONG_WEN)
    const mission =
      gameData.vipInfo.copyCounts[COPYTYPE.COPY_LONG_WEN]?.maxMissionId || COPYTYPE.COPY_LONG_WEN_FIRST_MISSION_ID
    const reached = (copy?.getMissionIndexById(mission) ?? -1) + 1
    return reached >= this.needIndex
  }
  canExchange() {
    return this.isReached && gameData.furnaceInfo.longWenChip >= this.chipCost
  }
}
