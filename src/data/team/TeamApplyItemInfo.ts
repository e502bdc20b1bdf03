import { byte, int, long, short, text } from '../../core/kinds'
import { record } from '../../core/record'

/** Somebody who wants to join the own team. */
export class TeamApplyItemInfo extends record({
  roleId: long,
  touxian: byte,
  /** The career. */
  playerJob: byte,
  careerLv: byte,
  nickName: text,
  level: short,
  fightValue: int,
}) {}
