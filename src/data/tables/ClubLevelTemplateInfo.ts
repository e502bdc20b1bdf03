import { byte, short, uint } from '../../core/kinds'
import { record } from '../../core/record'

/** A guild level. */
export class ClubLevelTemplateInfo extends record({
  level: byte,
  /** The wealth that a guild needs to reach this level. */
  needWealth: uint,
  maxMember: byte,
  unused: uint,
  unused2: short,
}) {}
