import { type Fields, type RecordClass, record, type Values } from '../../core/record'

interface Extensible {
  new (): object
  readonly fields: Fields
}
/** All static members of a record class. */
type Statics<F extends Fields> = Pick<RecordClass<F>, keyof RecordClass<F>>

/**
 * Returns a base class for a record that inherits from another one and appends more fields:
 *
 *     class EquipTemplateInfo extends extendRecord(ItemTemplateInfo, { baseProperties: propertyValues }) {}
 */
export function extendRecord<P extends Extensible, F extends Fields>(Parent: P, more: F) {
  const { fields, least, read, write } = record({ ...Parent.fields, ...more })
  class Extended extends (Parent as Extensible) {}
  return Object.assign(Extended, { fields, least, read, write }) as unknown as Statics<P['fields'] & F> & {
    new (values?: Partial<Values<P['fields'] & F>>): InstanceType<P> & Values<F>
  }
}
