import { lettering } from '../../lettering'
import { color, darker } from '../../palette'
import { around, d, dot, lit, move, type Picture, rect, rim, turned, wash } from '../../picture'
import { picture } from '../parts'

const { gold, goldDeep, goldLight, lacquer, vermilion } = color

/** The front of a red packet, with the depth to which its flap reaches. */
const envelope = (width: number, height: number, flapDepth: number, front = '#cf3a2c', back = '#e0503c') => {
  const edge = rim(darker(vermilion, 0.6), 2)
  const corner = width * 0.06
  const sides = d`V${width * 0.09}a${corner} ${corner} 0 0 0 ${-corner} ${-corner}H${corner + 3}a${corner} ${corner} 0 0 0 ${-corner} ${corner}z`
  const side = height * (flapDepth - 0.15)
  const tip = height * (flapDepth + 0.15)
  const flap = d`M3 ${side}Q${width / 2} ${tip} ${width - 3} ${side}${sides}`
  return (
    rect(2, 2, width - 4, height - 4, width * 0.07, lit(front, 0.1, 0.25), edge) + wash(flap, lit(back, 0.1, 0.1), edge)
  )
}
/** A red packet. */
export const packet = (width: number, height: number, words = '', seal = 0.13): Picture =>
  picture(
    width,
    height,
    envelope(width, height, 0.27) +
      dot(width / 2, height * 0.28, width * seal, around('#fff3c0', gold, goldDeep), rim(lacquer, 2)) +
      lettering(width / 2, height * 0.28, '福', width * seal * 1.3, '#8a2a1c') +
      lettering(width / 2, height * 0.62, words, width * 0.16, goldLight),
  )
/** A packet with texts on it, so it is darker. A button takes the place of the seal. */
export const plainPacket = (width: number, height: number, flapDepth: number) =>
  picture(width, height, envelope(width, height, flapDepth, '#a82a20', '#bd3426'))
/** A red packet for buttons. */
export const redPacket = () => turned(-8, move(-25.2, -32.2, packet(72, 92, '', 0.25).body, 0.7))
