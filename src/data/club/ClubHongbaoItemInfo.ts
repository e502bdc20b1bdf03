import { gameData } from '../../core/app'
import { bool, byte, int, list, long, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'
import { hongbaoKindOf } from './hongbaoKinds'

/** What the own role can do with a red packet. Also the index of its list in `clubHongBaoList`. */
export const HongbaoStatus = { open: 0, own: 1, others: 2, taken: 3, empty: 4 } as const

/** A red packet. Once its owner hands it out, members of the guild can take shares. */
export class ClubHongbaoItemInfo extends record({
  id: long,
  /** The owner, like name and career. */
  roleId: long,
  type: short,
  name: playerName,
  career: byte,
  careerLv: byte,
  /** Whether the owner has handed it out. */
  isPublish: bool,
  time: int,
  /** Number of shares. */
  totalNum: ubyte,
  /** Ids of the roles that have taken a share. */
  hasGetList: list(ubyte, long),
}) {
  get grabNum() {
    return this.hasGetList.length
  }
  get title() {
    return hongbaoKindOf(this.type).title
  }
  get status() {
    const ownId = gameData.selfPlayerInfo.roleId
    if (!this.isPublish) return this.roleId === ownId ? HongbaoStatus.own : HongbaoStatus.others
    if (this.grabNum >= this.totalNum) return HongbaoStatus.empty
    return this.hasGetList.includes(ownId) ? HongbaoStatus.taken : HongbaoStatus.open
  }

  // Part of the agreed interface, not called yet

  get keyType() {
    return hongbaoKindOf(this.type).keyType
  }
}
