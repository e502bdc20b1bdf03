import { long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { clubName, playerName } from '../player/playerName'

/** An invitation to fight together. */
export class War2v2InviteInfo extends record({
  userID: long,
  name: playerName,
  lv: short,
  clubName,
  fightValue: long,
}) {}
