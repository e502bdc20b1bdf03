import { ItemInfo } from '../items/ItemInfo'

/** An item that was put into the guild's warehouse or taken out of it. */
export class ClubHistoryItemInfo extends ItemInfo {
  /** The member who did it. */
  donateName = ''
  /** −1 = destroyed, 0 = donated, 1 = exchanged. */
  operation = 0
  /** In seconds. */
  donateTime = 0
}
