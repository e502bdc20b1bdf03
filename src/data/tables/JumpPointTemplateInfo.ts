import { int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { mapPoint } from './placeKinds'

/** A place where the own role jumps over an obstacle. */
export class JumpPointTemplateInfo extends record({
  id: short,
  mapId: short,
  startPos: mapPoint,
  endPos: mapPoint,
  jumpAction: int,
}) {}
