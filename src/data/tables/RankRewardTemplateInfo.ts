import { byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** The client does not use this table yet. */
export class RankRewardTemplateInfo extends record({
  id: short,
  rank: byte,
  unused1: int,
  unused2: int,
  unused3: short,
  rows: intRows,
  unused4: text,
}) {}
