import { COLORTYPE } from '../../data/types/ColorType'

// The backgrounds on which text is hardest to read
/** A plate on paper. */
const PAPER = 0xe6d0a4
/** The lightest part of a dark board. */
const DARK = 0x4a3329
/** The contrast at which even small text is easy to read. */
const ENOUGH_CONTRAST = 4.55

/** Chosen by eye where a darker or paler shade would look like another color, or the color is too bright. */
const onPaper: Readonly<Record<number, number>> = {
  [COLORTYPE.orange]: 0xa03800,
  [COLORTYPE.yellow]: 0x7a5200,
  [COLORTYPE.drakYellow]: 0x7a5200,
}
const onDark: Readonly<Record<number, number>> = {
  [COLORTYPE.yellow]: 0xf6dfa4,
  [COLORTYPE.green]: 0x8fdc7c,
  [COLORTYPE.blue]: 0x73a5f3,
  [COLORTYPE.purple]: 0xcb8dea,
  [COLORTYPE.red]: 0xff8070,
}

/**
 * Returns a readable shade of a color. `textColor` is the usual color of the text and tells the background: dark
 * texts are on paper, light ones on dark boards and scenes.
 */
export function legibleColor(color: number, textColor: number) {
  const isPaper = contrast(textColor, PAPER) > contrast(textColor, DARK)
  const picked = (isPaper ? onPaper : onDark)[color]
  if (picked || contrast(color, isPaper ? PAPER : DARK) >= ENOUGH_CONTRAST) return picked ?? color
  return isPaper ? deepen(color) : lift(color)
}

/** Returns the contrast: 1 = equal colors, 21 = black on white. */
export function contrast(color: number, ground: number) {
  const [darker = 0, lighter = 0] = [lightOf(color), lightOf(ground)].sort((a, b) => a - b)
  return (lighter + GLARE) / (darker + GLARE)
}
/** The light of a black screen, as a share of white. */
const GLARE = 0.05

const deepen = (color: number) => {
  const share = ((lightOf(PAPER) + GLARE) / ENOUGH_CONTRAST - GLARE) / lightOf(color)
  return mapChannels(color, (light) => light * share)
}
const lift = (color: number) => {
  const light = lightOf(color)
  const share = ((lightOf(DARK) + GLARE) * ENOUGH_CONTRAST - GLARE - light) / (1 - light)
  return mapChannels(color, (light) => light + (1 - light) * share)
}

// Color channels are not proportional to light, so convert them before calculating.

const toLight = (channel: number) => (channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4)
const fromLight = (light: number) => (light <= 0.0031308 ? light * 12.92 : 1.055 * light ** (1 / 2.4) - 0.055)
const channels = (color: number) => [color >> 16, (color >> 8) & 255, color & 255].map((part) => toLight(part / 255))

/** Returns the brightness of a color, as a share of white. */
function lightOf(color: number) {
  const [red = 0, green = 0, blue = 0] = channels(color)
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}
const mapChannels = (color: number, change: (light: number) => number) =>
  channels(color).reduce((mixed, light) => mixed * 256 + Math.round(255 * fromLight(change(light))), 0)
