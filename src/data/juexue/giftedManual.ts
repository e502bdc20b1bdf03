// The same for windows and for the practice server

/** Its moves are gifts: the first one for a VIP level, the others for the stages of the quest. */
export const GIFTED_MANUAL = 5
export const VIP_MOVE = 1
export const VIP_LEVEL = 4
