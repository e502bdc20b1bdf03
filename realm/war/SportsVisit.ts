import { MAPTYPE } from '../../src/data/types/MapType'
import { CopyTimeAnswer } from '../../src/net/copy/copyMessages'
import type { Role } from '../Role'
import { CampVisit } from './CampVisit'
import { DUEL_TIME, type Duel } from './Duel'

/** The sports battle: one duel after another. */
export class SportsVisit extends CampVisit {
  protected override readonly campId = MAPTYPE.WARSPORTS_MAPIDLIST_READY[0] ?? 0
  private duel: Duel | undefined

  beginDuel(duel: Duel) {
    this.duel = duel
    this.sendTime()
  }
  override comeBack(role: Role) {
    this.duel = undefined
    super.comeBack(role)
  }
  /** During a duel, its own time counts. */
  override sendTime() {
    if (this.duel) this.send(CopyTimeAnswer, { left: this.duel.left, total: DUEL_TIME })
    else super.sendTime()
  }
}
