import { gameData } from '../../core/app'
import { byte, int, list, long, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'
import { hongbaoKindOf } from './hongbaoKinds'

/** Who got how much of a red packet. */
export class ClubHongbaoDetailInfo extends record({
  id: long,
  /** The owner. */
  roleId: long,
  type: short,
  totalMoney: int,
  takers: list(ubyte, record({ nickName: playerName, career: byte, careerLv: byte, money: int })),
}) {
  /** What the own role got; 0 without a share. */
  get selfMoney() {
    const ownName = gameData.selfPlayerInfo.roleName
    return this.takers.findLast(({ nickName }) => nickName === ownName)?.money ?? 0
  }

  // Agreed on, not used yet

  get keyType() {
    return hongbaoKindOf(this.type).keyType
  }
}
