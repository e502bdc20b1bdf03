import { app, gameData } from '../../core/app'
import { bool, byte, int, list, long, short, text, ushort } from '../../core/kinds'
import { record } from '../../core/record'
import { keepValue } from '../../core/utils/keepValue'
import { CopyMissionTemplateInfo } from './CopyMissionTemplateInfo'

/** A dungeon or a battle. */
export class CopyTemplateInfo extends record({
  id: int,
  name: text,
  isTeamCopy: bool,
  /** Entries a day. */
  freeCount: ushort,
  descriptionKey: text,
  unused: long,
  unused2: byte,
  vipLevel: byte,
  /** Ingots for a further entry. */
  buyCountNeedYB: int,
  mapId: int,
  minLevel: int,
  maxLevel: int,
  unused3: byte,
  /** Ingots to go in without waiting; 0 when nobody has to wait. */
  cdRestMoney: short,
  /** Seconds. */
  cdTotalTime: short,
  missions: list(int, CopyMissionTemplateInfo),
  /** For helping others when no entry is left; 0 for nothing. */
  helpFightScore: int,
}) {
  get missionIds() {
    return keepValue(
      this,
      'missionIds',
      this.missions.map(({ id }) => id),
    )
  }
  /** The first one for an unknown id. */
  getMissionTemplate(missionId: number) {
    return this.missions.find(({ id }) => id === missionId) ?? this.missions[0]
  }
  getMissionIndexById(missionId: number) {
    return this.missions.findIndex(({ id }) => id === missionId)
  }
  getDescription() {
    return app.descriptionTable.getDescription(this.descriptionKey)
  }

  needCD() {
    return this.cdRestMoney > 0
  }
  /** Seconds until the next entry; −1 when there was none, or nobody has to wait. */
  getCDNum() {
    const entered = gameData.vipInfo.copyCounts[this.id]?.lastEnterTime
    return this.needCD() && entered ? this.cdTotalTime - (gameData.serverTime.getServerTimeSec() - entered) : -1
  }
}
