/** What the roles' skills are called, and how their icons look, by number: the pictures and the tables agree on this. */
// biome-ignore format: a table
export const skillLooks: Record<number, readonly [name: string, glyph: string, base: string]> = {
  4501: ['破风枪', 'thrust', '#5d6d6c'], 4112: ['横扫千军', 'spinning-blades', '#c63a2c'], 4113: ['龙胆突', 'charging-bull', '#c98a2c'], 4114: ['回马枪', 'return-arrow', '#4a6d92'], 4201: ['七进七出', 'dragon-head', '#b3261e'],
  4502: ['铁弹', 'cannon-shot', '#5d6d6c'], 4122: ['震天雷', 'dynamite', '#c63a2c'], 4123: ['烈焰弹', 'fire-bomb', '#d9762c'], 4124: ['连珠炮', 'missile-swarm', '#8a5a7d'], 4202: ['天火燎原', 'meteor-impact', '#b3261e'],
  4503: ['穿杨箭', 'fast-arrow', '#5d6d6c'], 4132: ['流星箭雨', 'arrow-cluster', '#4f9f86'], 4133: ['寒冰羽', 'frozen-arrow', '#3f86b5'], 4134: ['裂空箭', 'split-arrows', '#8a5a7d'], 4203: ['万箭归宗', 'imbricated-arrows', '#b3261e'],
  6001: ['金钟罩', 'shield-reflect', '#c98a2c'], 6002: ['疾风步', 'sprint', '#4f9f86'], 6003: ['回春诀', 'healing', '#5fa348'],
  4602: ['断岳', 'crossed-slashes', '#c63a2c'], 4603: ['踏云', 'wind-slap', '#4f9f86'], 4604: ['护体真气', 'aura', '#c98a2c'], 4605: ['化龙', 'sea-dragon', '#8a5a7d'],
}
