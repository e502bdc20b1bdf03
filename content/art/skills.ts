/** The icons of the roles' skills, by number. */
// biome-ignore format: a table
export const skillLooks: Record<number, readonly [glyph: string, base: string]> = {
  4501: ['thrust', '#5d6d6c'], 4112: ['spinning-blades', '#c63a2c'], 4113: ['charging-bull', '#c98a2c'], 4114: ['return-arrow', '#4a6d92'], 4201: ['dragon-head', '#b3261e'],
  4502: ['cannon-shot', '#5d6d6c'], 4122: ['dynamite', '#c63a2c'], 4123: ['fire-bomb', '#d9762c'], 4124: ['missile-swarm', '#8a5a7d'], 4202: ['meteor-impact', '#b3261e'],
  4503: ['fast-arrow', '#5d6d6c'], 4132: ['arrow-cluster', '#4f9f86'], 4133: ['frozen-arrow', '#3f86b5'], 4134: ['split-arrows', '#8a5a7d'], 4203: ['imbricated-arrows', '#b3261e'],
  6001: ['shield-reflect', '#c98a2c'], 6002: ['sprint', '#4f9f86'], 6003: ['healing', '#5fa348'],
  4602: ['crossed-slashes', '#c63a2c'], 4603: ['wind-slap', '#4f9f86'], 4604: ['aura', '#c98a2c'], 4605: ['sea-dragon', '#8a5a7d'],
}
