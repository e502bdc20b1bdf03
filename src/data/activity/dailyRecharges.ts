import type { OpenActivityTemplateInfo } from '../tables/OpenActivityTemplateInfo'

/** Ingots of a day that bring the smaller and the larger daily reward. */
export const dailyRecharges = [60, 300] as const
const WEEK = 7

/**
 * The two rewards that are for somebody of a level. There is a pair for each band of levels; in the first week of the
 * server the first one is everybody's.
 */
export function dailyRechargePair(rewards: readonly OpenActivityTemplateInfo[], level: number, serverDay: number) {
  const isForLevel = ({ conditions }: OpenActivityTemplateInfo) => (conditions[0]?.[1] ?? 0) >= level
  const place = serverDay <= WEEK ? 0 : Math.max(0, rewards.findIndex(isForLevel))
  return rewards.slice(place, place + dailyRecharges.length)
}
