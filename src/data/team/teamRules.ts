/** Percent. Kills bring so much more experience for each other member on the same map. */
export const COMPANY_GAIN = 15
