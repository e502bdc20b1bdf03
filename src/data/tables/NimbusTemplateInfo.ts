import { int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { intMap, ints } from './textKinds'

/** A nimbus stage of the cloak. The client does not use this table yet. */
export class NimbusTemplateInfo extends record({
  level: short,
  dProcessMax: int,
  needNimbus: int,
  bProcessMax: int,
  bNeedItem: ints,
  nimbusParam: int,
  maxAttrList: intMap,
  breakAtrrList: intMap,
}) {}
