/** Kinds of things that are new to the player: a holy artifact, a function with its icon, or a skill. */
export const Novelty = { shengQi: 1, functionIcon: 2, skill: 3 } as const
export type Novelty = (typeof Novelty)[keyof typeof Novelty]
