import { long } from '../../core/kinds'
import { record } from '../../core/record'
import { ItemRecord } from './ItemRecord'

export class IdentifiedItem extends record({ id: long, ...ItemRecord.fields }) {}
