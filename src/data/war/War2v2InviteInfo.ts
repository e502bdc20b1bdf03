import { long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** Somebody wants to fight at the own player's side. */
export class War2v2InviteInfo extends record({
  userID: long,
  name: playerName,
  lv: short,
  clubName: playerName,
  fightValue: long,
}) {}
