import { bool, int } from '../../core/kinds'
import { record } from '../../core/record'
import { MAPTYPE } from '../types/MapType'
import { mapPoint } from './placeKinds'

/** Leads from one map to another. */
export class GateTemplateInfo extends record({
  id: int,
  /** Where it stands. */
  mapId: int,
  targetMapId: int,
  pos: mapPoint,
  /** Nothing is drawn, but the way is there. */
  isHidden: bool,
}) {
  /** The name of the map behind it. */
  getMapName() {
    return MAPTYPE.getMapTemplate(this.targetMapId)?.name ?? ''
  }
}
