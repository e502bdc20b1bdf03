import { short, ubyte } from '../../core/kinds'
import { mapOf } from './mapOf'

/** Gem levels by equipment category and position. 0 = removed. */
export const gemLevels = mapOf(ubyte, ubyte, mapOf(ubyte, ubyte, short))
