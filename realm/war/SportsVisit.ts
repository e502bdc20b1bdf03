import { MAPTYPE } from '../../src/data/types/MapType'
import { CampVisit } from './CampVisit'

/** For the sports battle: two at a time. */
export class SportsVisit extends CampVisit {
  protected override readonly campId = MAPTYPE.WARSPORTS_MAPIDLIST_READY[0] ?? 0
}
