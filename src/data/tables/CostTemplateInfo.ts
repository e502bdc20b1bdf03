import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { ints } from './textKinds'

/** A price, limit or level of some feature, which knows the id and what the numbers mean. */
export class CostTemplateInfo extends record({ id: int, costValues: ints, value: int, value2: int }) {}
