import { byte, long, uint } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** A draw of the cloud-buy lottery and its winner. */
export class OpenCloudBuyAwardInfo extends record({
  roleId: long,
  /** In seconds. */
  timestamp: uint,
  name: playerName,
  /** Day of the server. The opening day is 1. */
  day: byte,
  periods: byte,
  career: byte,
}) {}
