import { int, short } from '../../core/kinds'
import { record } from '../../core/record'
import { mapPoint } from './placeKinds'

/** Where the own role leaps over what it cannot cross on foot. */
export class JumpPointTemplateInfo extends record({
  id: short,
  mapId: short,
  startPos: mapPoint,
  endPos: mapPoint,
  jumpAction: int,
}) {}
