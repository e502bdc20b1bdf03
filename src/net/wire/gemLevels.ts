import { short, ubyte } from '../../core/kinds'
import { mapOf } from './mapOf'

/** By equipment category, the levels of its gems by their position; 0 for one that was taken out. */
export const gemLevels = mapOf(ubyte, ubyte, mapOf(ubyte, ubyte, short))
