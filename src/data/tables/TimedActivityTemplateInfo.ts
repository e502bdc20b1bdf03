import { byte, int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows, ints } from './textKinds'

/** An offer for a limited time, in exchange for items or points. */
export class TimedActivityTemplateInfo extends record({
  id: int,
  kind: byte,
  unused: byte,
  /** The price: item, an unused number, count. */
  materialIds: intRows,
  needScore: int,
  /** The first number is the item that the player gets. */
  exchangeItems: intRows,
  unused2: intRows,
  // Seconds
  startTime: int,
  endTime: int,
  unused3: byte,
  /**
   * 0 = always open. Otherwise `openValue` is the first day, counted 1 = from the opening of the server, 2 = from the
   * creation of the role.
   */
  openKind: byte,
  /** 0 = no limit. */
  limitCount: int,
  openValue: int,
  title: text,
  /** A category of equipment or a type of artifact, and its stage or level from which the offer is hidden. */
  condition: ints,
}) {}
