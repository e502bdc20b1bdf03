/** A player from a search, a recommendation or a friend request. */
export interface PlayerBrief {
  serverId: number
  roleId: number
  name: string
  level: number
  career: number
  careerLv: number
  /** Rank title. 0 = none. */
  touxian: number
  fightValue: number
}

export interface RecommendedPlayer extends PlayerBrief {
  /** Whether the player has sent a friend request since the list arrived. */
  applied: boolean
}
