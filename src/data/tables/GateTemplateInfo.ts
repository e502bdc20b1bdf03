import { bool, int } from '../../core/kinds'
import { record } from '../../core/record'
import { MAPTYPE } from '../types/MapType'
import { mapPoint } from './placeKinds'

/** A gate from one map to another. */
export class GateTemplateInfo extends record({
  id: int,
  /** The map on which the gate is. */
  mapId: int,
  targetMapId: int,
  pos: mapPoint,
  /** If true, the gate is not drawn but works. */
  isHidden: bool,
}) {
  /** Returns the name of the map behind the gate. */
  getMapName() {
    return MAPTYPE.getMapTemplate(this.targetMapId)?.name ?? ''
  }
}
