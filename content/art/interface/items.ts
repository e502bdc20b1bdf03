import { colour, darker, hash, lighter, mix } from '../palette'
import { brush, down, glyph, move, type Picture, wash } from '../picture'

/** A glyph worked like enamel, with a gleam of a second colour. */
export function enamel(name: string, size: number, base: string, gleam = base): string {
  const path = glyph(name)
  const fill = move(0, 9, wash(path, down(lighter(gleam, 0.45), base, darker(base, 0.25))))
  return move(0, 0, brush(path, darker(base, 0.72), 34) + wash(path, lighter(base, 0.75)) + fill, size / 512)
}
export const icon = (size: number, chosen: string, base: string, gleam?: string): Picture => ({
  width: size,
  height: size,
  body: move(size * 0.06, size * 0.05, enamel(chosen, size * 0.88, base, gleam)),
})

const { steel, gold, jade, vermilion, indigo, plum, wood, bone } = colour
const metals = [steel, gold, '#b5763f', jade, indigo, vermilion]
const cloths = [indigo, plum, jade, vermilion, '#c98a5a', steel]
const jewels = ['#d9483b', '#e2b03f', '#8f5aa8', '#4f9f6a', '#3f86b5', '#e08a3a']
/** Colours of the gems for equipment. */
const gems: Record<number, string[]> = {
  1419: ['#d9483b', '#c43a5a', '#e0693a'],
  1420: ['#4f9f6a', '#3f9a8a', '#7fae4a'],
}
const plain = [wood, jade, bone, '#c98a5a', plum, steel]

/** First category, glyphs, colours; weapons in the order of the careers. */
// biome-ignore format: a table
const wares: [from: number, glyphs: string, colours: string[]][] = [
  [1, 'leather-boot boots tabi-boot fur-boot metal-boot sandal', plain],
  [2, 'belt-buckles belt black-belt belt-armor', plain],
  [3, 'robe chest-armor mail-shirt cape-armor layered-armor', cloths],
  [4, 'pauldrons spiked-shoulder-armor shoulder-armor', metals],
  [5, 'samurai-helmet light-helm crested-helmet warlord-helmet hood wooden-helmet', metals],
  [6, 'bracers bracer gauntlet gloves', metals],
  [7, 'ring diamond-ring power-ring swirl-ring big-diamond-ring', metals],
  [8, 'pearl-necklace gem-necklace emerald-necklace feather-necklace gem-pendant', jewels],
  [9, 'quiver round-shield handheld-fan spell-book dragon-shield', metals],
  [10, 'spear-hook cannon bow-arrow halberd pirate-cannon pocket-bow glaive artillery-shell lightning-bow spears heavy-bullets crossbow', metals],
  [11, 'linked-rings engagement-ring ring-box', [gold, vermilion]],
  [12, 'rune-stone medal token', [jade, gold, plum]],
  [1041, 'triple-claws fangs leather-armor horned-helm saddle horseshoe crystal-shine', metals],
  [1051, 'flower-emblem black-belt double-necklace ribbon gem-chain padlock', jewels],
  [1200, 'dragon-head dragon-spiral double-dragon dragon-orb sea-dragon', jewels],
  [1401, 'book-aura star-swirl', [jade]],
  [1402, 'two-coins coins coins-pile', ['#b5763f']],
  [1404, 'gold-bar metal-bar gold-stack', [gold]],
  [1407, 'open-book feather scroll-unfurled', cloths],
  [1411, 'hunting-horn', [gold]],
  [1412, 'shiny-purse laurel-crown scroll-quill', metals],
  [1419, 'emerald gems saphir crystal-growth cut-diamond', jewels],
  [1421, 'potion-ball spell-book lotus-flower', jewels],
  [1423, 'key tied-scroll ticket lantern-flame skeleton-key treasure-map ringing-bell paper-lantern drum cauldron', [gold, vermilion, bone, jade]],
  [2000, 'health-potion round-potion square-bottle magic-potion standing-potion sake-bottle', jewels],
  [2201, 'laurel-crown imperial-crown medal', metals],
  [2202, 'herbs-bundle ore lotus mushroom ginkgo-leaf wood-pile feather sewing-string crystal-cluster bone-knife stone-block lotus-flower', plain],
  [2235, 'cape-armor wing-cloak ample-dress cloak large-dress scabbard feathered-wing saddle swordwoman', cloths],
  [2236, 'peach bowl-of-rice fish-cooked fruit-bowl wine-bottle meat teapot', ['#e08a78', '#d9a45a', wood]],
  [3000, 'locked-chest open-treasure-chest present wooden-crate', [wood, vermilion, gold]],
]
/** What mounts and partners wear: one glyph a category, in colours of its own for each quality. */
const ofBeasts = [1041, 1051]
const pick = <T>(list: readonly T[], index: number) => list[index % list.length] as T

/** `variant` runs through the glyphs of a category, and then through their colours. */
export function ware(category: number, variant: number): readonly [chosen: string, base: string, gleam: string] {
  const [from, glyphs, usual] = wares.findLast(([from]) => category >= from) ?? pick(wares, 0)
  const colours = gems[category] ?? usual
  const names = glyphs.split(' ')
  const shade = variant + Math.floor(variant / names.length)
  const place = ofBeasts.includes(from) ? category - from : variant
  return [pick(names, place), pick(colours, shade), mix(pick(colours, shade), pick(colours, shade + 1), 0.4)]
}

/** These words in a name fix its glyph. */
// biome-ignore format: a table
const words: Record<string, string> = {
  lock: 'plain-padlock', star: 'round-star', money: 'coins', flag: 'flying-flag', chat: 'chat-bubble', mail: 'envelope', team: 'three-friends', boss: 'daemon-skull', sword: 'broadsword', box: 'locked-chest', map: 'treasure-map', vip: 'crown', stone: 'emerald',
}
/** Numbered goods are their category and two digits: 1003 is the fourth weapon. */
export function treasure(name: string) {
  const number = /(\d+)\.\w+$/.exec(name)?.[1]
  if (name.startsWith('goods') && number) return ware(Math.floor(+number / 100), +number % 100)
  const word = Object.keys(words).find((part) => name.slice(name.lastIndexOf('/')).toLowerCase().includes(part))
  const chance = hash(name)
  return word ? ([words[word] ?? '', gold, gold] as const) : ware(pick(wares, chance)[0], chance >>> 8)
}
