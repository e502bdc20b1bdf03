import type { ByteArray } from '../../core/ByteArray'
import { byte, int, kind, long, short, text, ubyte } from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../../data/player/playerName'
import { COMMONSTATICTYPE } from '../../data/types/CommonStaticType'
import { MoneyRecord } from './MoneyRecord'
import { mapOf } from './mapOf'

export class RoleHeaderRecord extends record({
  roleName: playerName,
  level: short,
  career: byte,
  careerLevel: byte,
  serverId: short,
  vipLevel: byte,
}) {}

const { style_RideState } = COMMONSTATICTYPE
const styleSlots = mapOf(ubyte, ubyte, int)
/** What a figure wears, by style slot. A byte after the slots says whether it rides, and is read as one more slot. */
export const figureStyle = kind(
  styleSlots.least + byte.least,
  (from) => styleSlots.read(from).set(style_RideState, from.readBoolean() ? 1 : 0),
  (to, styles: ReadonlyMap<number, number>) => {
    styleSlots.write(to, new Map([...styles].filter(([slot]) => slot !== style_RideState)))
    to.writeBoolean(styles.get(style_RideState) === 1)
  },
)

export class ClubRecord extends record({
  /** 0 or less = no guild. */
  clubId: long,
  clubName: playerName,
  clubJob: byte,
  clubLevel: short,
}) {}

/** The data of a role that everybody can see. */
export class RoleBaseRecord extends record({
  ...RoleHeaderRecord.fields,
  styles: figureStyle,
  club: ClubRecord,
  mode: byte,
  fightValue: int,
  /** 0 or less = no team. */
  teamId: long,
  touXian: short,
}) {}

/** The attributes, after a number that the client ignores. All but one are 32-bit integers. */
const attributeKinds = Array.from({ length: 21 }, (_, i) => (i === 1 ? long : int))
const roleAttributes = kind(
  attributeKinds.reduce((sum, { least }) => sum + least, long.least),
  (from: ByteArray) => {
    long.read(from)
    return attributeKinds.map((kind) => kind.read(from))
  },
  (to, values: readonly number[]) => {
    long.write(to, 0)
    for (const [i, kind] of attributeKinds.entries()) kind.write(to, values[i] ?? 0)
  },
)

export class RoleAttributesRecord extends record({
  /**
   * Attribute ids by index. 0 to 7: 3, 1, 4, 2, 5, 6, 7, 8. 8 to 19: 9, 10, 13 to 16, 11, 12, 17 to 20. 20: monster
   * experience.
   */
  attributes: roleAttributes,
}) {}

export class RoleDetailRecord extends record({ ...RoleBaseRecord.fields, ...RoleAttributesRecord.fields }) {}

export class SelfPlayerRecord extends record({
  ...RoleDetailRecord.fields,
  account: text,
  exp: long,
  money: MoneyRecord,
  warehouseCapacity: short,
  reserved: int,
}) {}
