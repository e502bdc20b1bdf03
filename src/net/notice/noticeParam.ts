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

/** Types of notice values, by their number on the wire. */
const kinds = {
  1: ubyte,
  2: short,
  3: int,
  4: long,
  5: text,
  /** An item that a player received. */
  6: record({ templateId: int, count: int, isBound: bool, rollProperties }),
  7: record({ roleId: long, serverId: int, roleName: playerName }),
  /** An item that a player wears. */
  8: record({ roleId: long, serverId: int, itemName: text, itemId: long, templateId: int }),
  /** A name in the color of a rank title. */
  9: record({ touxian: byte, name: text }),
  /** A key of the description table. */
  10: text,
  /** A name in the color of an item quality. */
  11: record({ quality: byte, name: text }),
  /** A level. */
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
