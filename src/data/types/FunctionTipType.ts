/** The places where the menu for another player can be opened. They decide which entries it has. */
export const FUNCTIONTIPTYPE = {
  // Two against two: the leader, the mate, the own role
  leader_2v2: 1,
  mate_2v2: 2,
  self_2v2: 3,

  clubMember_1: 11,
  /** For players who can change the member's post. */
  clubMember_2: 12,

  teamMember_1: 21,
  /** For the leader. */
  teamMember_2: 22,

  // Social window: black list, strangers, friends
  friend_1: 31,
  friend_2: 32,
  friend_3: 33,

  // Chat: blocked players, strangers, friends
  chatView_1: 41,
  chatView_2: 42,
  chatView_3: 43,

  playerHead: 50,
  rankPlayer: 51,
} as const
