import { gameData } from '../../core/app'
import { byte, int, list, long, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'
import { hongbaoKindOf } from './hongbaoKinds'

/** The shares that members took of a red packet. */
export class ClubHongbaoDetailInfo extends record({
  id: long,
  /** The owner. */
  roleId: long,
  type: short,
  totalMoney: int,
  takers: list(ubyte, record({ nickName: playerName, career: byte, careerLv: byte, money: int })),
}) {
  /** The own role's share, or 0. */
  get selfMoney() {
    const ownName = gameData.selfPlayerInfo.roleName
    return this.takers.findLast(({ nickName }) => nickName === ownName)?.money ?? 0
  }

  // Part of the agreed interface, not called yet

  get keyType() {
    return hongbaoKindOf(this.type).keyType
  }
}
