/** Posts in a guild. Their names are in `NAMETYPE.clubJobName`. */
export const ClubJob = { none: 0, member: 1, elder: 2, deputy: 3, leader: 4 } as const
