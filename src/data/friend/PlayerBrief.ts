/** Somebody who is found, recommended or asks to be a friend. */
export interface PlayerBrief {
  serverId: number
  roleId: number
  name: string
  level: number
  career: number
  careerLv: number
  /** Rank title; 0 for none. */
  touxian: number
  fightValue: number
}

export interface RecommendedPlayer extends PlayerBrief {
  /** The player has asked for friendship since the list came. */
  applied: boolean
}
