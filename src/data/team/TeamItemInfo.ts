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
    const { teamInfo, templates } = gameData
    if (this.aimCopyId) return teamInfo.getTeamAimDesc(this.aimCopyId, this.missionId)
    return templates.mapTemplateList.getMapTemplate(this.mapId)?.name ?? '无'
  }
}
