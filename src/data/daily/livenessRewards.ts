import type { TemplateRegistry } from '../tables/TemplateRegistry'

/** The type of these awards. */
const LIVENESS = 20

/** Returns the liveness awards for players of a level, sorted by points. */
export function livenessRewards({ activityRewardTemplateList }: TemplateRegistry, level: number) {
  const rewards = activityRewardTemplateList.getEntriesByType(LIVENESS)
  const tier = rewards.findLast(({ tierValue }) => tierValue <= level)?.tierValue
  return rewards.filter(({ tierValue }) => tierValue === tier).sort((a, b) => a.needPoints - b.needPoints)
}
