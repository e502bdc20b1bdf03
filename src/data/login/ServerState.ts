/** States of a game server, as the operator numbers them. */
export const ServerState = {
  new: 1,
  busy: 2,
  recommended: 3,
  normal: 4,
  maintenance: 5,
  notOpen: 6,
  crowded: 7,
  invitedOnly: 10,
} as const
