import type { ByteArray } from '../../core/ByteArray'
import {
  type AnyKind,
  bool,
  byte,
  int,
  kind,
  long,
  short,
  text,
  ubyte,
  type ValueOf,
  type WrittenOf,
} from '../../core/kinds'
import { record } from '../../core/record'
import { playerName } from '../../data/player/playerName'
import { rollProperties } from '../wire/ItemRecord'

/** Types of the values in a notice. */
export const NoticeValue = {
  number: 2,
  text: 5,
  /** An item that a player received. */
  item: 6,
  role: 7,
  /** An item that a player wears. */
  wornItem: 8,
  /** A name in the color of a rank title. */
  rankedName: 9,
  /** A key of the description table. */
  description: 10,
  /** A name in the color of an item quality. */
  itemName: 11,
  level: 12,
} as const

/** The format of each type on the wire. */
const kinds = {
  1: ubyte,
  2: short,
  3: int,
  4: long,
  5: text,
  6: record({ templateId: int, count: int, isBound: bool, rollProperties }),
  7: record({ roleId: long, serverId: int, roleName: playerName }),
  8: record({ roleId: long, serverId: int, itemName: text, itemId: long, templateId: int }),
  9: record({ touxian: byte, name: text }),
  10: text,
  11: record({ quality: byte, name: text }),
  12: short,
}
type Kinds = typeof kinds

export type NoticeParam = { [T in keyof Kinds]: { type: T; value: ValueOf<Kinds[T]> } }[keyof Kinds]
type WrittenParam = { [T in keyof Kinds]: { type: T; value: WrittenOf<Kinds[T]> } }[keyof Kinds]

/** A type number and a value of that type. Unknown types have no value. */
export const noticeParam = kind(
  byte.least,
  (from: ByteArray) => {
    const type = byte.read(from)
    const valueKind: AnyKind | undefined = kinds[type as keyof Kinds]
    return { type, value: valueKind?.read(from) } as NoticeParam
  },
  (to, { type, value }: WrittenParam) => {
    byte.write(to, type)
    const valueKind: AnyKind = kinds[type]
    valueKind.write(to, value)
  },
)
