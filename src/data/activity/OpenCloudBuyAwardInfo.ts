import { byte, long, uint } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** A draw of the cloud-buy lottery and who has won it. */
export class OpenCloudBuyAwardInfo extends record({
  roleId: long,
  /** Seconds. */
  timestamp: uint,
  name: playerName,
  /** Counted from the opening of the server. */
  day: byte,
  periods: byte,
  career: byte,
}) {}
