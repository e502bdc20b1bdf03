import { long } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../player/playerName'

/** Somebody wants the own role to join a guild. */
export class ClubInviteInfo extends record({
  roleId: long,
  clubId: long,
  roleName: playerName,
  clubName: playerName,
}) {}
