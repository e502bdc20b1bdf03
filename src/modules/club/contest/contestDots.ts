import { POPUPTYPE } from '../../../data/types/PopUpType'

/** What waits in the contest, for whoever has won it. */
export const contestDots = [
  POPUPTYPE.CLUB_ZBGETREWARD,
  POPUPTYPE.CLUB_ZBGETWINALLOT,
  POPUPTYPE.CLUB_ZBGETENDALLOT,
  POPUPTYPE.CLUB_ZBISSTARTING,
]
