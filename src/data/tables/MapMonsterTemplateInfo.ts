import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** What the world map tells about a monster of a map. */
export class MapMonsterTemplateInfo extends record({
  mapId: int,
  monsterId: int,
  minLevel: int,
  maxLevel: int,
  /** The defence that one should have. */
  commendDefense: int,
  /** Rows of equipment stage, quality and pieces a day. */
  equipDrops: intRows,
  /** Experience a minute. */
  exp: int,
}) {}
