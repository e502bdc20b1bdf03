import { long, short, text } from '../../core/kinds'
import { record } from '../../core/record'

/** Somebody wants to fight at the own player's side. */
export class War2v2InviteInfo extends record({
  userID: long,
  name: text,
  lv: short,
  clubName: text,
  fightValue: long,
}) {}
