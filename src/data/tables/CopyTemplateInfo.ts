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
  /** Free entries per day. */
  freeCount: ushort,
  descriptionKey: text,
  unused: long,
  unused2: byte,
  vipLevel: byte,
  /** The price of another entry, in ingots. */
  buyCountNeedYB: int,
  mapId: int,
  minLevel: int,
  maxLevel: int,
  unused3: byte,
  /** The price for skipping the waiting time, in ingots. 0 = there is no waiting time. */
  cdRestMoney: short,
  /** The waiting time between two entries, in seconds. */
  cdTotalTime: short,
  missions: list(int, CopyMissionTemplateInfo),
  /** The score for helping others when no entry is left. 0 = none. */
  helpFightScore: int,
}) {
  get missionIds() {
    return keepValue(
      this,
      'missionIds',
      this.missions.map(({ id }) => id),
    )
  }
  /** Returns the first stage if the id is unknown. */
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
  /**
   * Returns the seconds until the player can enter again, or −1 if he has not entered yet or there is no waiting time.
   */
  getCDNum() {
    const entered = gameData.vipInfo.copyCounts[this.id]?.lastEnterTime
    return this.needCD() && entered ? this.cdTotalTime - (gameData.serverTime.getServerTimeSec() - entered) : -1
  }
}
