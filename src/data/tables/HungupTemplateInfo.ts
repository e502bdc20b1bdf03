import { int, long } from '../../core/kinds'
import { record } from '../../core/record'

/** The client has no use for it yet. */
export class HungupTemplateInfo extends record({ level: int, value: long }) {}
