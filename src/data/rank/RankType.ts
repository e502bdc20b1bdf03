/** Types of rankings. */
export const RankType = {
  /** Battle power. */
  zhanli: 1,
  /** Level. */
  dengji: 2,
  /** Mount. */
  zhuoqi: 3,
  /** Partner. */
  shicong: 4,
  /** Divine weapon. */
  shenbing: 5,
  /** Cloak. */
  pifeng: 6,
  /** Highest mission in the dragon-pattern dungeon. */
  wanxiangta: 7,
  /** Efficiency of training while offline. */
  tuoji: 8,
  /** Achievement points. */
  chengjiu: 9,
} as const
