// Shared by the windows and the practice server

/** The moves of this manual are gifts: the first one for a VIP level, the others for the stages of the quest. */
export const GIFTED_MANUAL = 5
export const VIP_MOVE = 1
export const VIP_LEVEL = 4
