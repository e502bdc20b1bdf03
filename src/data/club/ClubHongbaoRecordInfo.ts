import { long, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { hongbaoKindOf } from './hongbaoKinds'

/** Somebody was given a red packet. */
export class ClubHongbaoRecordInfo extends record({
  type: short,
  /** Seconds. */
  time: long,
  name: text,
}) {
  get keyType() {
    return hongbaoKindOf(this.type).keyType
  }
}
