import { byte, short, uint } from '../../core/kinds'
import { record } from '../../core/record'

/** A level of guilds. */
export class ClubLevelTemplateInfo extends record({
  level: byte,
  /** What the guild must own to rise to it. */
  needWealth: uint,
  maxMember: byte,
  unused: uint,
  unused2: short,
}) {}
