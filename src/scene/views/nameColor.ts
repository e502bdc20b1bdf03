import { COLORTYPE } from '../../data/types/ColorType'

/** Softer versions of the colors for names, so that they do not outshine the painted map. */
const soft: Readonly<Record<number, number>> = {
  [COLORTYPE.white]: 0xfff8ea,
  [COLORTYPE.yellow]: 0xffd668,
  [COLORTYPE.green]: 0xc0ea98,
  [COLORTYPE.blue]: 0xa4ccfa,
  [COLORTYPE.purple]: 0xdcaef4,
  [COLORTYPE.orange]: 0xffb26b,
  [COLORTYPE.red]: 0xff8f7d,
  [COLORTYPE.pink]: 0xf7a3dc,
}

/** For names on the map, which have a dark outline. */
export const nameColor = (color: number) => soft[color] ?? color
