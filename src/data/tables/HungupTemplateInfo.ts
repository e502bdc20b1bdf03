import { int, long } from '../../core/kinds'
import { record } from '../../core/record'

/** The client does not use this table yet. */
export class HungupTemplateInfo extends record({ level: int, value: long }) {}
