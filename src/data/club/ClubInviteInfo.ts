import { long, text } from '../../core/kinds'
import { record } from '../../core/record'

/** Somebody wants the own role to join a guild. */
export class ClubInviteInfo extends record({ roleId: long, clubId: long, roleName: text, clubName: text }) {}
