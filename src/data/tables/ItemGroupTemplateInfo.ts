import { byte, int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** The client does not use this table yet. */
export class ItemGroupTemplateInfo extends record({
  id: byte,
  unused1: intRows,
  unused2: int,
  unused3: short,
  unused4: short,
  itemList: intRows,
}) {}
