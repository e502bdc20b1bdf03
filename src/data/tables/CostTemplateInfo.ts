import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { ints } from './textKinds'

/** A price, a limit or a level that some feature knows by its id; each reads the numbers in its own way. */
export class CostTemplateInfo extends record({ id: int, costValues: ints, value: int, value2: int }) {}
