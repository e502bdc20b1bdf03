/** The quality of an item or of a rolled attribute line. */
export const ItemQuality = { green: 2, blue: 3, purple: 4, orange: 5, red: 6, pink: 7 } as const

/** The colors as numbers. Names that end in `Str` are the same colors as text, for color tags. */
export const COLORTYPE = {
  white: 0xf3ebdf,
  pureWhite: 0xffffff,
  ligthWhite: 0xf2ebe9,
  grayWhite: 0x4e4e4e,
  grayWhiteStr: '0x4e4e4e',
  lightGray: 0xababab,
  green: 0x04c416,
  greenStr: '0x04c416',
  /** For names, and for counts that are reached. */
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
  /** The default color of labels. */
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
  /** The caption of the selected tab. */
  tabSelected: 0x65332d,
  /** The captions of the other tabs. */
  tabPlain: 0xe5c7b3,

  /** Highlights a part of a text of another color. */
  greenText(text: string | number) {
    return `[${this.greenStr}]${text}[-]`
  },

  // Colors by quality, one of `ItemQuality`. Unknown qualities get the last color.

  getColorByQuality(quality?: number): number {
    return Number(this.getColorStrByQualityII(quality))
  },
  getColorStrByQualityII(quality = 0) {
    return qualities[quality]?.color ?? this.pinkStr
  },
  /** Wraps the text in the color tag of the quality. */
  colorTextByQuality(text: string | number, quality?: number) {
    return `[${this.getColorStrByQualityII(quality)}]${text}[-]`
  },
  /** Returns a name such as "绿色". */
  getColorNameByQuality(quality: number) {
    const name = qualities[quality]?.name
    return name ? `${name}色` : noSuchQuality
  },
  /** Returns a short name such as "绿". */
  getColorNameByQuality2(quality: number) {
    return qualities[quality]?.name ?? noSuchQuality
  },

  /** Returns the color of a rank title. From the second title on, three titles share a color. */
  getColorStrByTouxianLvel(rank: number) {
    return rankColors[Math.floor((rank - 2) / 3)] ?? this.pinkStr
  },

  /** Converts six hexadecimal digits. */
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
