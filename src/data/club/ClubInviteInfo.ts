import { long } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** An invitation to join a guild. */
export class ClubInviteInfo extends record({
  roleId: long,
  clubId: long,
  roleName: playerName,
  clubName: playerName,
}) {}
