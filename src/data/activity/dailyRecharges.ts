/** Ingots of a day that bring the smaller and the larger daily reward. */
export const dailyRecharges = [60, 300] as const
