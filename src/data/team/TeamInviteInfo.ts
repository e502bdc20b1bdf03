import { byte, int, long, short, text } from '../../core/kinds'
import { record } from '../../core/record'

/** Another team wants the own role to join. */
export class TeamInviteInfo extends record({
  leaderId: long,
  touxian: byte,
  nickName: text,
  level: short,
  aimCopyId: int,
  missionId: int,
  career: byte,
  careerLv: byte,
  fightValue: int,
}) {}
