import { byte, int, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows, ints } from './textKinds'

/** Something to be had for a time, for items or points. */
export class TimedActivityTemplateInfo extends record({
  id: int,
  kind: byte,
  unused: byte,
  /** The item to pay with, an unused number and how many. */
  materialIds: intRows,
  needScore: int,
  /** The first number is the item. */
  exchangeItems: intRows,
  unused2: intRows,
  // Seconds
  startTime: int,
  endTime: int,
  unused3: byte,
  /** 0 for all, from that day on 1 of the server, 2 of the role. */
  openKind: byte,
  /** 0 for no limit. */
  limitCount: int,
  openValue: int,
  title: text,
  /** A kind of equipment or an artifact, and the stage or level of it with which a player no longer needs the offer. */
  condition: ints,
}) {}
