import { COLORTYPE } from '../../data/types/ColorType'

/** The deep colours of the palette, as they can be read on dark ground. */
const lifted: Readonly<Record<number, number>> = {
  [COLORTYPE.blue]: 0x6fa3f2,
  [COLORTYPE.purple]: 0xc584e6,
  [COLORTYPE.red]: 0xff8070,
}
/** The light colours, as they can be read on paper. */
const deepened: Readonly<Record<number, number>> = {
  [COLORTYPE.green]: 0x1f8a2b,
  [COLORTYPE.orange]: 0xc85400,
  [COLORTYPE.yellow]: 0x96690a,
  [COLORTYPE.drakYellow]: 0x96690a,
}
const isLight = (color: number) => ((color >> 8) & 255) > 128

/** Of a word in a text whose usual colour tells on what ground it stands. */
export const legibleColor = (color: number, textColor: number) =>
  (isLight(textColor) ? lifted : deepened)[color] ?? color
