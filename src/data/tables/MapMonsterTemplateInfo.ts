import { int } from '../../core/kinds'
import { record } from '../../core/record'
import { intRows } from './textKinds'

/** A monster in the world map's description of a map. */
export class MapMonsterTemplateInfo extends record({
  mapId: int,
  monsterId: int,
  minLevel: int,
  maxLevel: int,
  /** The recommended defence. */
  commendDefense: int,
  /** Rows of equipment stage, quality and pieces per day. */
  equipDrops: intRows,
  /** Experience per minute. */
  exp: int,
}) {}
