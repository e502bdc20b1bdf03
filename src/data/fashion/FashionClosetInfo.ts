import { byte, long, short } from '../../core/kinds'
import { record } from '../../core/record'

/** What collecting the looks of a style type has brought. */
export class FashionClosetInfo extends record({
  type: byte,
  /** Over all levels. */
  exp: long,
  level: short,
}) {}
