import { byte, int, long, short } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** An invitation to join another team. */
export class TeamInviteInfo extends record({
  leaderId: long,
  touxian: byte,
  nickName: playerName,
  level: short,
  aimCopyId: int,
  missionId: int,
  career: byte,
  careerLv: byte,
  fightValue: int,
}) {}
