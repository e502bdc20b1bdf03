import { byte, int, short, text } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** The client has no use for it yet. */
export class RankRewardTemplateInfo extends record({
  id: short,
  rank: byte,
  unused1: int,
  unused2: int,
  unused3: short,
  rows: intRows,
  unused4: text,
}) {}
