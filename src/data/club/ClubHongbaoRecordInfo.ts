import { long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'
import { hongbaoKindOf } from './hongbaoKinds'

/** A record of a player who received a red packet. */
export class ClubHongbaoRecordInfo extends record({
  type: short,
  /** In seconds. */
  time: long,
  name: playerName,
}) {
  // Part of the agreed interface, not called yet

  get keyType() {
    return hongbaoKindOf(this.type).keyType
  }
}
