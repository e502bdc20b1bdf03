import { belts } from './belts'
import { boots } from './boots'
import { bracelets } from './bracelets'
import { helmets } from './helmets'
import type { DrawnGoods } from './kit'
import { robes } from './robes'
import { shoulders } from './shoulders'

/** Everything that people wear, except for ornaments. */
export const wear: DrawnGoods = { ...boots, ...belts, ...robes, ...shoulders, ...helmets, ...bracelets }
