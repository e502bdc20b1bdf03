/**
 * The ids of all maps. They have a file of their own, because the gallery needs them and runs in the browser, where the
 * art of the maps cannot be loaded.
 */
export const places = {
  town: 9000,
  creek: 9001,
  bamboo: 9002,
  stronghold: 9003,
  geeseSlope: 9004,
  coldPool: 9005,
  swordTomb: 9006,
  boatRide: 9007,
  bossHome: 3006,
  bossLoft: 3007,
  voidRealm: 3003,
  bossDen: 3015,
  sportsCamp: 1001,
  sportsField: 1002,
  leagueCamp: 1004,
  leagueField: 1005,
  contestField: 1007,
  woodSea: 1008,
  dragonValley: 1009,
  starTerrace: 1010,
  tower: 7001,
  trial: 7002,
  duel: 7003,
  pavilion: 7004,
  academy: 7005,
  horseSlope: 7006,
} as const
