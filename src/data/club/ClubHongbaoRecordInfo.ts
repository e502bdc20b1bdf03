import { long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'
import { hongbaoKindOf } from './hongbaoKinds'

/** Somebody was given a red packet. */
export class ClubHongbaoRecordInfo extends record({
  type: short,
  /** Seconds. */
  time: long,
  name: playerName,
}) {
  // Agreed on, not used yet

  get keyType() {
    return hongbaoKindOf(this.type).keyType
  }
}
