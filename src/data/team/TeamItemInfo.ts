import { gameData } from '../../core/app'
import { byte, int, long, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** A team that the player can join. */
export class TeamItemInfo extends record({
  teamId: long,
  /** The leader's rank title. */
  touxian: byte,
  leaderName: playerName,
  /** 0 = the leader's current map. */
  aimCopyId: int,
  missionId: int,
  mapId: int,
  count: ubyte,
  lowLevel: short,
  highLevel: short,
}) {
  get targetDesc() {
    const { mapTemplateList, copyTemplateList } = gameData.templates
    const target = this.aimCopyId
      ? copyTemplateList.getItem(this.aimCopyId)
      : mapTemplateList.getMapTemplate(this.mapId)
    return target?.name ?? '无'
  }
}
