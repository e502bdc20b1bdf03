type Corner = readonly [x: number, y: number]

/** Whether all nine acupoints of a meridian are lit, so that the next step is a breakthrough. */
export const isMeridianLit = (stage: number) => stage % 10 === 9

/** Height of a meridian's drawing. All positions in it are upper left corners, with y pointing down. */
export const MERIDIAN_HEIGHT = 405
/** Size of an acupoint. */
export const POINT_SIZE = 29

/** Position of each meridian's channel. */
export const jingmaiImgPoints: readonly Corner[] = [
  [102, 52],
  [59, 59],
  [72, 56],
  [102, 51],
  [97, 56],
  [94, 51],
  [43, 46],
  [58, 45],
  [101, 45],
  [34, 50],
]

/** Positions of each meridian's acupoints, in the order in which they are lit. */
// biome-ignore format: a table
export const jingmaiPoints: readonly (readonly Corner[])[] = [
  [[120, 291], [150, 230], [253, 291], [228, 241], [200, 206], [172, 184], [196, 145], [182, 110], [183, 67]],
  [[193, 288], [176, 245], [173, 183], [120, 146], [76, 75], [123, 104], [191, 139], [249, 139], [253, 86]],
  [[86, 288], [124, 235], [248, 274], [229, 230], [171, 212], [149, 169], [225, 160], [179, 131], [153, 75]],
  [[182, 303], [197, 259], [200, 206], [170, 184], [134, 182], [124, 139], [201, 160], [220, 125], [229, 67]],
  [[251, 296], [123, 296], [135, 231], [220, 246], [182, 196], [163, 159], [247, 176], [174, 115], [181, 72]],
  [[142, 297], [134, 235], [196, 264], [260, 244], [175, 197], [211, 157], [171, 139], [119, 139], [158, 78]],
  [[65, 298], [131, 259], [189, 220], [274, 255], [258, 212], [186, 174], [167, 125], [246, 121], [186, 78]],
  [[69, 288], [125, 270], [164, 233], [251, 292], [234, 239], [187, 183], [120, 129], [191, 126], [222, 63]],
  [[180, 288], [178, 255], [176, 211], [239, 191], [181, 168], [237, 154], [180, 115], [109, 111], [232, 63]],
  [[50, 288], [116, 256], [253, 285], [251, 227], [171, 202], [124, 159], [196, 145], [308, 110], [183, 67]],
]
