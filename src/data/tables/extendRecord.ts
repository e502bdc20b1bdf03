import type { ByteArray } from '../../core/ByteArray'
import type { AnyKind } from '../../core/kinds'
import { type Fields, type RecordClass, record, type Values, type Written } from '../../core/record'

interface Extensible<F extends Fields> {
  new (): object
  readonly fields: F
  write(to: ByteArray, value: Written<F>): void
}

/**
 * The base of a record that goes on where another one ends, and can do what that one can:
 *
 *     class EquipTemplateInfo extends extendRecord(ItemTemplateInfo, { baseProperties: propertyValues }) {}
 */
export function extendRecord<F extends Fields, P extends Extensible<F>, G extends Record<string, AnyKind>>(
  Parent: P & Extensible<F>,
  more: G,
) {
  const { fields, least, read, write } = record({ ...Parent.fields, ...more })
  class Extended extends (Parent as new () => object) {}
  Object.assign(Extended, { fields, least, read, write })
  return Extended as unknown as Omit<RecordClass<F & G>, never> & {
    new (values?: Partial<Values<F & G>>): InstanceType<P> & Values<G>
  }
}
