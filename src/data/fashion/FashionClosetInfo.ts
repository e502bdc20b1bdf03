import { byte, long, short } from '../../core/kinds'
import { record } from '../../core/record'

/** The closet of a style type, which levels up as the player collects looks. */
export class FashionClosetInfo extends record({
  type: byte,
  /** Total over all levels. */
  exp: long,
  level: short,
}) {}
