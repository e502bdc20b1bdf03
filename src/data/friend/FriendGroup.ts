/** Whom a player knows, in the order in which the server tells of them. One player may stand in several. */
export const FriendGroup = { recent: 0, friends: 1, enemies: 2, blocked: 3 } as const
/** Where the player looks for somebody who has written. */
export const talkGroups = [FriendGroup.friends, FriendGroup.recent] as const
