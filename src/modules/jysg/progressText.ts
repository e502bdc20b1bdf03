import { COLORTYPE } from '../../data/types/ColorType'

/** "(2/3)": green once it is reached, and red before. */
export const progressText = (done: number, needed: number) =>
  `[${done >= needed ? COLORTYPE.greenStr : COLORTYPE.redStr}](${done}/${needed})[-]`
