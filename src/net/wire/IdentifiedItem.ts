import { long } from '../../core/kinds'
import { record } from '../../core/record'
import { ItemRecord } from './ItemRecord'

/** An item with its id, as it stands in lists. */
export class IdentifiedItem extends record({ id: long, ...ItemRecord.fields }) {}
