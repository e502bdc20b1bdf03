import { POPUPTYPE } from '../../../data/types/PopUpType'

/** Red dots for everything that waits in the contest. */
export const contestDots = [
  POPUPTYPE.CLUB_ZBGETREWARD,
  POPUPTYPE.CLUB_ZBGETWINALLOT,
  POPUPTYPE.CLUB_ZBGETENDALLOT,
  POPUPTYPE.CLUB_ZBISSTARTING,
]
