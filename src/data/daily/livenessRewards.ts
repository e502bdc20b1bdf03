import type { TemplateRegistry } from '../tables/TemplateRegistry'

/** Type of these awards. */
const LIVENESS = 20

/** What liveness brings to players of a level, the easiest first. */
export function livenessRewards({ activityRewardTemplateList }: TemplateRegistry, level: number) {
  const rewards = activityRewardTemplateList.getEntriesByType(LIVENESS)
  const tier = rewards.findLast(({ tierValue }) => tierValue <= level)?.tierValue
  return rewards.filter(({ tierValue }) => tierValue === tier).sort((a, b) => a.needPoints - b.needPoints)
}
