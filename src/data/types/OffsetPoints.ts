type Arc = readonly number[]

const shortest: Arc = [
  -15, -36, -53, -84, -104, -127, -150, -167, -182, -196, -206, -215, -222, -227, -229, -229, -229, -228, -227, -225,
  -224, -221, -218, -215, -211, -208, -203, -197, -193, -187, -180, -174, -167, -159, -153, -144, -136, -126, -118,
  -107, -98, -88, -76, -65, -53, -40, -28, -16, -1, 0,
]
const longest: Arc = [
  -2, -11, -20, -30, -39, -47, -57, -64, -73, -81, -88, -97, -104, -111, -118, -125, -131, -138, -144, -150, -155, -161,
  -166, -171, -175, -181, -185, -189, -193, -197, -201, -204, -207, -210, -213, -215, -218, -220, -222, -223, -225,
  -226, -227, -228, -229, -229, -229, -229, -229, -229, -229, -229, -229, -229, -228, -228, -228, -227, -227, -227,
  -226, -226, -225, -224, -224, -223, -222, -222, -221, -220, -218, -217, -217, -216, -215, -214, -213, -211, -210,
  -209, -208, -206, -205, -204, -202, -201, -199, -198, -196, -194, -193, -191, -189, -187, -186, -184, -182, -180,
  -178, -176, -174, -172, -170, -168, -166, -163, -161, -159, -156, -154, -151, -149, -146, -144, -141, -138, -136,
  -133, -129, -120, -114, -111, -109, -107, -104, -101, -97, -94, -91, -88, -84, -81, -78, -74, -71, -67, -64, -60, -57,
  -53, -49, -45, -42, -38, -32, -28, -24, -20, -12, -4, 0,
]

/**
 * The jumps between the shortest and the longest: number of frames, first height, highest point, frame of the highest
 * point.
 */
const shapes = [
  [55, -18, -229, 15],
  [61, -3, -229, 16],
  [64, -16, -229, 19],
  [73, -10, -229, 20],
  [79, -7, -229, 22],
  [85, -8, -229, 24],
  [91, -4, -229, 25],
  [91, -5, -229, 27],
  [98, 0, -229, 28],
  [108, -10, -229, 30],
  [115, -4, -230, 34],
  [121, -6, -229, 34],
  [127, -3, -229, 36],
  [130, -7, -229, 36],
  [137, -9, -229, 36],
  [145, -5, -229, 40],
  [150, -6, -230, 45],
] as const

/**
 * Calculates the curve of a jump: a fast rise that slows down, a moment at the top, and a fall that takes up to two and
 * a half times as long as the rise.
 */
function arcOf([frames, first, peak, rise]: (typeof shapes)[number]): Arc {
  const fall = Math.min(Math.floor(2.5 * rise), frames - rise - 3)
  return Array.from({ length: frames }, (_, frame) => {
    if (frame < rise) return Math.round(peak - (peak - first) * (1 - frame / rise) ** 1.6)
    const left = Math.min(frames - 1 - frame, fall)
    return Math.round(peak - peak * (1 - left / fall) ** 1.8)
  })
}

/** One curve for every 100 pixels of distance. */
const jumpArcs = [shortest, ...shapes.map(arcOf), longest]

export const OFFSETPOINTS = {
  /** Returns the height of the figure in each frame of a jump, in pixels. Up is negative. */
  getArcByDistance: (distance: number) => jumpArcs[Math.floor(distance / 100)] ?? longest,
} as const
