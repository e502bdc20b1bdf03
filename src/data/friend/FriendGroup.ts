/** Lists of known players, in the server's order. A player can be in several lists. */
export const FriendGroup = { recent: 0, friends: 1, enemies: 2, blocked: 3 } as const
/** The groups in which to search for a player who has written. */
export const talkGroups = [FriendGroup.friends, FriendGroup.recent] as const
