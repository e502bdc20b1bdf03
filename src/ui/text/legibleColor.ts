import { COLORTYPE } from '../../data/types/ColorType'

/** The deep colours of the palette, as they can be read on dark ground. */
const lifted: Readonly<Record<number, number>> = { [COLORTYPE.blue]: 0x6fa3f2, [COLORTYPE.purple]: 0xc584e6 }
const isLight = (color: number) => ((color >> 8) & 255) > 128

/** Of a word in a text whose usual colour tells on what ground it stands. */
export const legibleColor = (color: number, textColor: number) =>
  isLight(textColor) ? (lifted[color] ?? color) : color
