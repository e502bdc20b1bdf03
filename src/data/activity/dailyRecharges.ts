import type { OpenActivityTemplateInfo } from '../tables/OpenActivityTemplateInfo'

/** Ingots to recharge in a day for the smaller and for the larger reward. */
export const dailyRecharges = [60, 300] as const
const WEEK = 7

/**
 * Returns the two rewards for a player's level. Each band of levels has its own pair, but in the server's first week
 * everybody gets the first one.
 */
export function dailyRechargePair(rewards: readonly OpenActivityTemplateInfo[], level: number, serverDay: number) {
  const isForLevel = ({ conditions }: OpenActivityTemplateInfo) => (conditions[0]?.[1] ?? 0) >= level
  const place = serverDay <= WEEK ? 0 : Math.max(0, rewards.findIndex(isForLevel))
  return rewards.slice(place, place + dailyRecharges.length)
}
