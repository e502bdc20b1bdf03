import { COLORTYPE } from '../../data/types/ColorType'

/** Returns a text like "(2/3)", green if the goal is reached and red otherwise. */
export const progressText = (done: number, needed: number) =>
  `[${done >= needed ? COLORTYPE.greenStr : COLORTYPE.redStr}](${done}/${needed})[-]`
