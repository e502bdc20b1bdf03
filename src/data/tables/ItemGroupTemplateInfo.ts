import { byte, int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** The client has no use for it yet. */
export class ItemGroupTemplateInfo extends record({
  id: byte,
  unused1: intRows,
  unused2: int,
  unused3: short,
  unused4: short,
  itemList: intRows,
}) {}
