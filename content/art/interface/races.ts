import { creatures } from '../creatures/creatures'
import { move, type Picture } from '../picture'
import { type Drawn, drawn } from './drawn'
import { good } from './goods/drawnGoods'
import { type Draw, sized } from './goods/kit'
import type { Mood } from './scenery'
import { divineSword } from './signs/fighting'
import { treasure } from './signs/riches'
import { crown } from './signs/things'
import { stand } from './stages'

const [WIDTH, HEIGHT] = [456, 220]
/** y of the middle of the stone. */
const foot = 154
/** y of the middle of what lies on the stone: between the time above and the note below. */
const middle = 106
const RUBY = 141_907

const standing = (name: string) => () =>
  move(-144 * 1.2, foot - middle - 192 * 1.2, creatures[name]?.('front', 'stand', 0).body ?? '', 1.2)
const lying = (draw: Draw, size: number) => () => sized(draw, size)

/** A picture for a ranking race. */
const race = (about: Draw, mood: Mood): Picture => {
  const place = stand(`race${mood}`, mood, WIDTH, HEIGHT, WIDTH / 2, foot)
  return { ...place, body: place.body + move(WIDTH / 2, middle, about()) }
}

/** By the kinds of the races, without ".png". */
export const races: Drawn[] = drawn(race, {
  'openActivity/actOpenActivityBg48': [lying(crown, 98), 'day'],
  'openActivity/actOpenActivityBg49': [standing('spiritBoy'), 'dawn'],
  'openActivity/actOpenActivityBg50': [standing('horse'), 'day'],
  'openActivity/actOpenActivityBg51': [lying(treasure, 98), 'dusk'],
  'openActivity/actOpenActivityBg52': [lying(() => good(RUBY), 92), 'night'],
  'openActivity/actOpenActivityBg53': [lying(divineSword, 106), 'night'],
})
