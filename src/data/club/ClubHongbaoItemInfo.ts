import { gameData } from '../../core/app'
import { bool, byte, int, list, long, short, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'
import { hongbaoKindOf } from './hongbaoKinds'

/** What the own role can do with a red packet; also the place of its list in `clubHongBaoList`. */
export const HongbaoStatus = { open: 0, own: 1, others: 2, taken: 3, empty: 4 } as const

/** A red packet: once its owner has handed it out, members of the guild take shares. */
export class ClubHongbaoItemInfo extends record({
  id: long,
  /** The owner, as name and career. */
  roleId: long,
  type: short,
  name: playerName,
  career: byte,
  careerLv: byte,
  /** It was handed out. */
  isPublish: bool,
  time: int,
  /** Shares. */
  totalNum: ubyte,
  /** Who has taken one. */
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

  // Agreed on, not used yet

  get keyType() {
    return hongbaoKindOf(this.type).keyType
  }
}
