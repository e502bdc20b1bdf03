import { byte, int, mapped, short } from '../../core/kinds'

/** A fraction that the file stores as a whole number of tenths or hundredths. */
const parts = (whole: typeof byte, one: number) =>
  mapped(
    whole,
    (value) => value / one,
    (value: number) => Math.round(value * one),
  )
export const tenths = parts(byte, 10)
export const hundredths = parts(short, 100)
export const intHundredths = parts(int, 100)
