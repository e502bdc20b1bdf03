import { gameData } from '../core/app'
import type { SelfPlayerInfo } from '../data/player/SelfPlayerInfo'

/** Sets up the own player for a specimen, with some money. */
export function becomePlayer(values: Partial<SelfPlayerInfo> = {}) {
  const player = gameData.selfPlayerInfo
  Object.assign(player, { career: 1, careerLevel: 0, level: 60, clubJob: 4, fightValue: 32_000 }, values)
  Object.assign(player.moneyInfo, { yb: 5000, bindYb: 20_000, tb: 8000 })
}
