import { belts } from './belts'
import { boots } from './boots'
import { bracelets } from './bracelets'
import { helmets } from './helmets'
import type { DrawnGoods } from './kit'
import { robes } from './robes'
import { shoulders } from './shoulders'

/** What people wear, but for their ornaments. */
export const wear: DrawnGoods = { ...boots, ...belts, ...robes, ...shoulders, ...helmets, ...bracelets }
