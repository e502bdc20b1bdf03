import { gameData } from '../../core/app'
import { EventDispatcher } from '../../core/EventDispatcher'
import type { ClubListItemInfo } from './ClubListItemInfo'

/** All guilds of the server, in the server's order. */
export class ClubListInfo extends EventDispatcher {
  clubList: readonly ClubListItemInfo[] = []

  init(clubs: readonly ClubListItemInfo[]) {
    this.clubList = clubs
    this.announce(gameData.eventTypes.club_listUpdate)
  }
  addItem(club: ClubListItemInfo) {
    this.init([...this.clubList, club])
  }

  resetData() {
    this.resetTo(new ClubListInfo())
  }

  // Part of the agreed interface, not called yet

  get length() {
    return this.clubList.length
  }
}
