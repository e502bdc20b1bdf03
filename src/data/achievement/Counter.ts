/** What achievements and the skill quest count. The server sends the progress by these numbers. */
export const Counter = {
  level: 1,
  battlePower: 2,
  mountStage: 3,
  partnerLevel: 4,
  strengthLevels: 5,
  gemLevels: 6,
  careerLevel: 7,
  signedDays: 8,
  towerStages: 9,
  friends: 10,
  contribution: 11,
  killedBosses: 12,
  achievementPoints: 13,
  questStage: 19,
  defence: 20,
  skillLevels: 21,
  /** The targets are the ids of bosses instead of a count. */
  certainBosses: 22,
  finePieces: 23,
} as const
