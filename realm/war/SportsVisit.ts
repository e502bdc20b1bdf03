import { MAPTYPE } from '../../src/data/types/MapType'
import { CampVisit } from './CampVisit'

/** The sports battle: one duel after another. */
export class SportsVisit extends CampVisit {
  protected override readonly campId = MAPTYPE.WARSPORTS_MAPIDLIST_READY[0] ?? 0
}
