/** How good an item is, or a line that it has rolled. */
export const ItemQuality = { green: 2, blue: 3, purple: 4, orange: 5, red: 6, pink: 7 } as const

/** The palette, as the engine takes it. A name in `Str` is the same colour as the text of a colour tag. */
export const COLORTYPE = {
  white: 0xf3ebdf,
  pureWhite: 0xffffff,
  ligthWhite: 0xf2ebe9,
  grayWhite: 0x4e4e4e,
  grayWhiteStr: '0x4e4e4e',
  lightGray: 0xababab,
  green: 0x04c416,
  greenStr: '0x04c416',
  /** Names, and counts that are reached. */
  green2: 0x04c416,
  green2Str: '0x04c416',
  blue: 0x245ebd,
  blueStr: '0x245ebd',
  purple: 0x8f26b7,
  purpleStr: '0x8f26b7',
  orange: 0xff7200,
  orangeStr: '0xff7200',
  red: 0xe62e2e,
  redStr: '0xe62e2e',
  lightRed: 0xdc0000,
  yellow: 0xffff00,
  yellowStr: '0xFFFF00',
  drakYellow: 0xe2b254,
  drakYellowStr: '0xe2b254',
  pink: 0xd330b0,
  pinkStr: '0xd330b0',
  black: 0x000000,
  /** Labels that are given no colour. */
  textBrown: 0x421f14,
  button1: 0x421f14,
  viewTxtColor: 0x411f0a,
  system: 0x64312c,
  systemStr: '0x64312C',
  brown: 0x64312c,
  grayBrown: 0xeacfb6,
  grayBrownStr: '0xeacfb6',
  brownWhite: 0xe9cfb5,
  lightBrown: 0x9a715d,
  darkBrown: 0x6a362f,
  /** Captions of tabs: the selected one, the others. */
  tabSelected: 0x65332d,
  tabPlain: 0xe5c7b3,
  /** Tabs of the martial-art manuals: the selected one, the others. */
  juexueBtnColor1: 0x975121,
  juexueBtnColor2: 0x705e47,

  /** Marks what counts within a text of another colour. */
  greenText(text: string | number) {
    return `[${this.greenStr}]${text}[-]`
  },

  // By one of `ItemQuality`; any other takes the last colour.

  getColorByQuality(quality?: number): number {
    return Number(this.getColorStrByQualityII(quality))
  },
  getColorStrByQualityII(quality = 0) {
    return qualities[quality]?.color ?? this.pinkStr
  },
  /** The text in the colour tag of the quality. */
  colorTextByQuality(text: string | number, quality?: number) {
    return `[${this.getColorStrByQualityII(quality)}]${text}[-]`
  },
  /** 绿色 */
  getColorNameByQuality(quality: number) {
    const name = qualities[quality]?.name
    return name ? `${name}色` : noSuchQuality
  },
  /** 绿 */
  getColorNameByQuality2(quality: number) {
    return qualities[quality]?.name ?? noSuchQuality
  },

  /** Three rank titles share a colour, from the second on. */
  getColorStrByTouxianLvel(rank: number) {
    return rankColors[Math.floor((rank - 2) / 3)] ?? this.pinkStr
  },

  /** Six hexadecimal digits. */
  hexToColor: (digits: string) => Number.parseInt(digits, 16),
} as const

const qualities: Record<number, { name: string; color: string }> = {
  [ItemQuality.green]: { name: '绿', color: COLORTYPE.greenStr },
  [ItemQuality.blue]: { name: '蓝', color: COLORTYPE.blueStr },
  [ItemQuality.purple]: { name: '紫', color: COLORTYPE.purpleStr },
  [ItemQuality.orange]: { name: '橙', color: COLORTYPE.orangeStr },
  [ItemQuality.red]: { name: '红', color: COLORTYPE.redStr },
  [ItemQuality.pink]: { name: '粉', color: COLORTYPE.pinkStr },
}
const noSuchQuality = '不存在当前品质的颜色'

const { greenStr, blueStr, purpleStr, orangeStr, redStr, yellowStr } = COLORTYPE
const rankColors = [greenStr, blueStr, purpleStr, orangeStr, redStr, yellowStr]
